using Engine;
using Game.Analytics;
using Game.Cloud;
using Game.CloudSaves;
using Game.Installers;
using Game.Players;
using Game.Saves;
using Game.Saves.Files;
using Infrastructure.Device;
using Infrastructure.Signals;
using Infrastructure.Storage;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Tests.Cloud;

sealed partial class Device
{
    static readonly InstallerSet ground = new(typeof(Container).Assembly), rules = new(typeof(Container).Assembly, typeof(Scene).Assembly, typeof(KingdomInstaller).Assembly);

    void InstallAll(Container project)
    {
        project.BindInstance<IDisk>(Disk);
        project.BindInstance(rules);
        rules.Install(project);
    }

    /// Only the services for saves and cloud, so that a device starts within a millisecond.
    void InstallFew(Container project)
    {
        BindFrames(project);
        ground.Install(project);
        new CloudInstaller().Install(project);
        new CloudSavesInstaller().Install(project);
        project.BindInstance<IAnalyticsManager>(Analytics);
        project.BindInstance(new SaveFileStore(Disk, VududuzAndroidUtils.FilesDirPath, sky.Clock));
        project.Bind<SaveBlockReasonTracker>();
        project.Bind<IDataFileLoader, SaveFileReader>();
        project.BindAll<SaveFileWriter>();
        project.BindAll<SavedDataProvider>();
        project.BindAll<LocalPlayerProvider>();
        project.Bind<ISaveGameService, SavesAtOnce>();
        project.Bind<IGameDataManager, GameDataManager>();
    }

    void BindFrames(Container project)
    {
        var updates = new Updates();
        loop.Input += updates.Pass;
        project.BindInstance<IUpdateManager<IManagedUpdatable>>(updates);
        project.BindInstance<IFrameScheduler>(loop);
        project.BindInstance(new Application());
    }

    sealed class Updates : IUpdateManager<IManagedUpdatable>
    {
        readonly List<IManagedUpdatable> all = [];

        public void Register(IManagedUpdatable updatable) => all.Add(updatable);
        public void Unregister(IManagedUpdatable updatable) => all.Remove(updatable);

        public void Pass()
        {
            for (var i = 0; i < all.Count; i++) all[i].OnManagedUpdate();
        }
    }

    /// Saves without another thread, so that a seed always has the same result.
    sealed class SavesAtOnce(IDataFileSaver writer, SaveBlockReasonTracker blocks, ILocalPlayerProvider players, IProjectContextSignalBus signals) : ISaveGameService
    {
        bool hasSaved;

        public SaveBlockReasonTracker Blocks => blocks;
        public bool IsAllWritten => true;

        public void Save(bool forceCloudSave)
        {
            if (!blocks.IsSavingEnabled || players.LocalPlayer?.savedData is not { } save) return;
            writer.Save(save);
            signals.TryFire(new RequestCloudSaveSignal(save, forceCloudSave || !hasSaved));
            hasSaved = true;
        }

        public Task SaveDurably(bool forceCloudSave) => throw new NotSupportedException();
        public Task<bool> TrySaveDurably(bool forceCloudSave) => throw new NotSupportedException();
        public void AppGoingToBackgroundSave() => Save(forceCloudSave: true);
    }
}
