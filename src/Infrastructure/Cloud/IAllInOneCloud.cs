/*
 * Lets one object serve as the whole cloud: each service property of ICloud returns the object
 * itself.
 */
namespace Infrastructure.Cloud;

/// A cloud that implements all its services in one class.
public interface IAllInOneCloud : ICloud, ICloudAuth, ICallableFunctions, IRealtimeDatabase, IObjectStorage, IRemoteConfig, IPushMessaging, IPlayerAccount
{
    ICloudAuth ICloud.Auth => this;
    ICallableFunctions ICloud.Functions => this;
    IRealtimeDatabase ICloud.Database => this;
    IObjectStorage ICloud.Storage => this;
    IRemoteConfig ICloud.RemoteConfig => this;
    IPushMessaging ICloud.Messaging => this;
    IPlayerAccount ICloud.Platform => this;

    /// <summary>
    /// The empty accessors drop every handler, so subscribing is allowed but has no effect.
    /// </summary>
    event Action<PushNotification?>? IPushMessaging.MessageReceived { add { } remove { } }
}
