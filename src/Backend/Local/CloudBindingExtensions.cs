using Infrastructure.Cloud;
using Infrastructure.Wiring;

namespace Backend.Local;

public static class CloudBindingExtensions
{
    /// For a game that is only tried or measured: its online world ends with it.
    public static void BindCloudInMemory(this Container project, SynchronizationContext frames)
        => project.BindMethod<ICloud>(game => new LocalCloud(game, frames));
}
