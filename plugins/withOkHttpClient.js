const { withMainApplication } = require('expo/config-plugins');
const replaceIn = require('./replaceIn');

const CLASS = 'class MainApplication';
const START = '    super.onCreate()\n';

const KOTLIN = `/**
 * Pings detect a silently lost connection within 30 seconds. IPv6 addresses come last: in a network that offers IPv6
 * without routing it, each connection would first wait for minutes.
 */
private fun createHttpClient(): okhttp3.OkHttpClient =
  com.facebook.react.modules.network.OkHttpClientProvider.createClientBuilder()
    .pingInterval(15, java.util.concurrent.TimeUnit.SECONDS)
    .dns(object : okhttp3.Dns {
      override fun lookup(hostname: String): List<java.net.InetAddress> =
        okhttp3.Dns.SYSTEM.lookup(hostname).sortedBy { it is java.net.Inet6Address }
    })
    .build()

`;

// WebSockets send no pings, because the sync gateway never answers them: its connection would break every 30 seconds.
// The gateway, the chat and GraphQL subscriptions have heartbeats of their own.
const SETTING = `    com.facebook.react.modules.network.OkHttpClientProvider.setOkHttpClientFactory { createHttpClient() }
    com.facebook.react.modules.websocket.WebSocketModule.setCustomClientBuilder {
      it.pingInterval(0, java.util.concurrent.TimeUnit.SECONDS)
    }
`;

/**
 * Replaces the HTTP client of React Native and Expo on Android with one that copes with networks that fail silently.
 */
module.exports = (config) =>
  withMainApplication(config, (mod) => {
    replaceIn(mod.modResults, CLASS, KOTLIN + CLASS);
    replaceIn(mod.modResults, START, START + SETTING);
    return mod;
  });
