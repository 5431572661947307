namespace Infrastructure.Cloud;

/// A cloud that is all of its parts itself. Nobody can push anything to it.
public interface ICombinedCloud : ICloud, ICloudAuth, ICallableFunctions, IRealtimeDatabase, IObjectStorage, IRemoteConfig, IPushMessaging, IPlatformAccount
{
    ICloudAuth ICloud.Auth => this;
    ICallableFunctions ICloud.Functions => this;
    IRealtimeDatabase ICloud.Database => this;
    IObjectStorage ICloud.Storage => this;
    IRemoteConfig ICloud.RemoteConfig => this;
    IPushMessaging ICloud.Messaging => this;
    IPlatformAccount ICloud.Platform => this;

    event Action<PushNotification?>? IPushMessaging.MessageReceived { add { } remove { } }
}
