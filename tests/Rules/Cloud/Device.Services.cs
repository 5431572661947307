/*
 * Fills the container of a simulated device. A whole device gets its installers from three
 * assemblies, while a small one gets the services for saves and cloud one by one, with Updates and
 * SavesAtOnce in place of the game's own. Open calls one of the two paths after the frame loop of
 * the run has been set, because BindFrames attaches to that loop.
 */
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

    void InstallAll(Container projectContainer)
    {
        projectContainer.BindInstance<IDisk>(Disk);
        projectContainer.BindInstance(rules);
        rules.Install(projectContainer);
    }

    /// Only the services for saves and cloud, so that a device starts within a millisecond.
    void InstallFew(Container projectContainer)
    {
        BindFrames(projectContainer);
        ground.Install(projectContainer);
        new CloudInstaller().Install(projectContainer);
        new CloudSavesInstaller().Install(projectContainer);
        projectContainer.BindInstance<IAnalyticsManager>(Analytics);
        projectContainer.BindInstance(new SaveFileStore(Disk, VududuzAndroidUtils.FilesDirPath, sky.Clock));
        projectContainer.Bind<SaveBlockReasonTracker>();
        projectContainer.Bind<IDataFileLoader, SaveFileReader>();
        projectContainer.BindAll<SaveFileWriter>();
        projectContainer.BindAll<SavedDataProvider>();
        projectContainer.BindAll<LocalPlayerProvider>();
        projectContainer.Bind<ISaveGameService, SavesAtOnce>();
        projectContainer.Bind<IGameDataManager, GameDataManager>();
    }

    /// <summary>
    /// Needs the loop of the current run: a later run has a new loop and so starts with an empty
    /// list of updatables.
    /// </summary>
    void BindFrames(Container projectContainer)
    {
        var updates = new Updates();
        loop.Input += updates.Pass;
        projectContainer.BindInstance<IUpdateManager<IManagedUpdatable>>(updates);
        projectContainer.BindInstance<IFrameScheduler>(loop);
        projectContainer.BindInstance(new Application());
    }

    sealed class Updates : IUpdateManager<IManagedUpdatable>
    {
        readonly List<IManagedUpdatable> all = [];

        public void Register(IManagedUpdatable updatable) => all.Add(updatable);
        public void Unregister(IManagedUpdatable updatable) => all.Remove(updatable);

        public void Pass()
        {
            // Counting by index lets an updatable register another one during the pass, which a
            // foreach would answer with an exception. The new one still gets its turn in the same
            // pass.
            for (var i = 0; i < all.Count; i++) all[i].OnManagedUpdate();
        }
    }

    /// Saves without another thread, so that a seed always has the same result.
    sealed class SavesAtOnce(IDataFileSaver writer, SaveBlockReasonTracker blocks, ILocalPlayerProvider players, IProjectContextSignalBus signals) : ISaveGameService
    {
        /// <summary>
        /// Makes the first save of a run ask for a cloud save: Save(false) twice sends true, then
        /// false.
        /// </summary>
        bool hasSaved;

        public SaveBlockReasonTracker Blocks => blocks;
        /// <summary>
        /// Save has called the writer before it returns, so nobody has to wait.
        /// </summary>
        public bool IsAllWritten => true;

        public void Save(bool forceCloudSave)
        {
            // Nothing is written or signalled while saving is blocked or no player with data is
            // set, and hasSaved stays false, so the forced cloud save isn't used up.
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
