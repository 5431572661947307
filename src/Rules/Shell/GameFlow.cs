using Game.Analytics;
using Game.Characters;
using Game.Cloud;
using Game.CloudSaves;
using Game.Identity;
using Game.Missions;
using Game.Notifications;
using Game.Players;
using Game.Players.Energy;
using Game.Players.Messages;
using Game.Profiles;
using Game.Rewards;
using Game.Saves;
using Game.Shell.Start;
using Game.StaticData.Economy;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Logging;
using Infrastructure.Versions;
using Infrastructure.Waiting;

namespace Game.Shell;

/// Loads the saved player or creates a new one. The caller then makes the player available to the rest of the game.
public sealed partial class GameFlow(
    IDataFileLoader fileLoader, IDataFileSaver fileSaver, ISaveGameService saves, IMutableSavedDataProvider savedData,
    IPlayerFactory players, IMutableLocalPlayerProvider pending, ILocalPlayerProvider local, ICharacterFactory characters,
    PlayerMessagesManager inbox, IDeviceNotificationsHelper reminders, ITimeProvider clock, GameEconomyDataObject economy, EnergyConfiguration energy,
    IFirebaseManager backend, TosConsentService consent, IPlayerSideQuestManager missions, IAnalyticsManager analytics, Lazy<ArenaManager> arena)
{
    /// The ids of the heroes with whom a new game starts.
    public static IReadOnlyList<int> InitialParty { get; } = [18];

    public DateTime gameInitializationTime { get; } = clock.Now;

    /// Loads the save or starts a new game. If neither is possible, the result tells why: for example, a newer version is needed, or the player must decide
    /// whether to start again.
    public SaveLoadResult Init()
    {
        if (!fileLoader.Load(out var save))
        {
            if (fileLoader.DidDiskFail) return SaveLoadResult.DiskDoesNotAnswer;
            if (backend.StorageManager.Status == FileStatus.HasFile) return RefuseNewGame();
            return fileSaver.HasLocalData ? Refuse(SaveLoadResult.Unreadable, SaveBlockReason.NotPlayable) : CreateNewGame();
        }
        if (save.IsFromNewerVersion()) return Refuse(SaveLoadResult.WrittenByNewerVersion, SaveBlockReason.WrittenByNewerVersion);
        // the notifications were for progress that the older save doesn't contain
        if (fileLoader.RestoredBackupTime != null) reminders.ClearNotifications();
        if (save.HasMigrationToRun()) fileSaver.BackUpBeforeMigration();     // a failed migration isn't saved, so repeating it copies the same file
        return save.MakePlayable() ? Continue(save) : Refuse(SaveLoadResult.Unreadable, SaveBlockReason.NotPlayable);
    }

    /// The newest older save with which the game can continue. Null if there is none.
    public PlayerSaveData? FindOlderSave() => fileLoader.LoadOlderSaves().FirstOrDefault(save => !save.IsFromNewerVersion() && save.MakePlayable());

    /// Continues with an older save. The current file is kept under another name.
    public SaveLoadResult RestoreOlderSave(PlayerSaveData older)
    {
        fileSaver.PrepareNewGame();
        reminders.ClearNotifications();
        return Continue(older);
    }

    public SaveLoadResult CreateNewGame()
    {
        analytics.RefreshUserIDS();
        reminders.ClearNotifications();
        fileSaver.PrepareNewGame();
        var data = new PlayerData([], clock) { playerState = PlayerStates.Init, gold = economy.newGameGold };
        data.armySizeCapData.cap = economy.armyCapData.initialArmyCap;
        var save = new PlayerSaveData { playerData = data, version = $"{AppVersion.Exact}" };
        save.InitPlayerEnergy(energy);
        ApplySave(save);
        return SaveLoadResult.New;
    }

    /// Starts a new game in the exploration scene instead of the kingdom. Doesn't save yet, since the first heroes are added afterwards.
    public void StartInExploreZone()
    {
        var data = local.LocalPlayer!.data;
        data.shouldRunExploreExperience = data.shouldLoadIntoExplore = true;
        missions.RestartProgression(SideQuestType.ExploreTemplate);
    }

    /// Adds the heroes with whom a new game starts, and saves the game. Throws if the player already has characters.
    public void SetInitialParty(params IEnumerable<int> characterIds)
    {
        var player = local.Player;
        if (player.AllCharacters.Count > 0) throw new InvalidOperationException("This game has begun already.");
        foreach (var (index, id) in characterIds.Index())
        {
            var hero = characters.CreateWithBaseInitials(id, player);
            player.AddCharacterToPlayer(hero, muteEvent: index == 0);
            analytics.ReportRecruit(hero, GameConsts.Summon.Analytics.GAME_SOURCE_NEW, null);
        }
        missions.RefreshQuestListIfNeeded();
        player.playerState = PlayerStates.Overworld;
        saves.Save();
    }

    /// Updates notifications, analytics and the login, at the start and whenever the player returns to the game.
    public void HandleSessionStart()
    {
        reminders.ClearDisplayedNotifications();
        reminders.UpdatePlayerGeneralNotification();
        analytics.ReportSessionStart(backend.Status, local.LocalPlayer);
        if (local.LocalPlayer is not { } player) return;
        analytics.RefreshArmyCapSizeProperty(player.data.armySizeCapData.cap);
        analytics.UpdatePlayerLevelProperty(player.Level);
        if (player.data.prestige > 0) analytics.UpdatePrestigeProperty(player.data.prestige);
        IncrementDaysPlaying(player.data);
        if (arena.Value.allowOnlineInteractions) arena.Value.LoginToFirebase().Forget();
    }

    public void recordSessionEnd() => analytics.ReportSaveOnQuit(backend.Status);

    /// Counts the days on which the game was played. If the clock was ahead, the saved time is corrected, so that the count continues on the next day.
    void IncrementDaysPlaying(PlayerData data)
    {
        if (clock.Now.toRoundedTimestamp() >= data.nextTimeToIncrementPlayDays) analytics.SetPlayerPlayingDays(++data.numOfDaysPlaying);
        data.nextTimeToIncrementPlayDays = clock.Now.Date.AddDays(1).toRoundedTimestamp();
    }

    SaveLoadResult Continue(PlayerSaveData save)
    {
        var (savedVersion, lastVisit) = (save.version, save.playerData.lastSaveTime);
        if (backend.UserId is { } user && save.playerData.userIDsHistory is [.., var owner] && owner != user)
            analytics.ReportLocalSaveFileIdMismatch(owner, user);
        ApplySave(save);
        local.RunWhenLocalPlayerReady(player =>
        {
            // without characters, no game was ever started
            if (player.AllCharacters.Count > 0) ResumeGame(player, savedVersion, lastVisit.localTimeFromTimestamp());
        });
        return SaveLoadResult.Continued;
    }

    SaveLoadResult RefuseNewGame()
    {
        analytics.Report("NewGameBlockedCloudSaveExists", ("cloudStatus", $"{FileStatus.HasFile}"));
        VududuzLogger.LogReportedErrorOnce(
            "GameFlow.Init: local save missing while a cloud save exists; suppressed the fresh start and requested relaunch to recover.",
            nameof(RefuseNewGame));
        backend.StorageManager.ShowCloudSaveRecoveryRestartDialog();
        return Refuse(SaveLoadResult.OnlyInCloud, SaveBlockReason.NotPlayable);
    }

    SaveLoadResult Refuse(SaveLoadResult reason, SaveBlockReason block)
    {
        saves.Blocks.Add(block);
        return reason;
    }

    void ApplySave(PlayerSaveData save)
    {
        savedData.Set(save);
        pending.Set(players.Create(save));
        saves.Blocks.Lift(SaveBlockReason.Starting | SaveBlockReason.NotPlayable);
        local.RunWhenLocalPlayerReady(player =>
        {
            player.SessionStartTime = clock.Now;
            player.data.didConsentToTos |= consent.DidConsentToTos;
            player.onPlayerStateChanged += missions.NotifyQueryMissions;
            player.onNewKnownCharacter += _ => missions.NotifyQueryMissions();
            GoldSystem.RefreshTavernDataIfNeeded(player, playerRequestedRefresh: false);
            HandleSessionStart();
            reminders.AskUserPermissions(afterApproval: null, forced: false);
        });
    }

    void ResumeGame(IPlayer player, string? savedVersion, DateTime lastVisit)
    {
        var (welcome, daysSinceLast) = (economy.welcomeBackData, player.daysSinceWelcomeBackReward);
        var isLongAgo = daysSinceLast < 0 || daysSinceLast >= welcome.OncePerDays;       // negative if the clock was ahead at the last visit
        if ((clock.Now - lastVisit).Days >= welcome.ThresholdInDays && isLongAgo)
        {
            inbox.AddWelcomeBackMessage(welcome);
            player.data.lastWelcomeBackRewardTime = clock.Now.toTimestamp();
            analytics.Report("WelcomeBackMsg");
        }
        if (Version.Parse(savedVersion!) < Version.Parse(AppVersion.Text)) inbox.AddWhatsNewMessage();
        FinishVisit(player);
        saves.Save();
    }

    /// Completes the party's healing at the inn or its training in the barracks, if the game was closed meanwhile.
    static void FinishVisit(IPlayer player)
    {
        if (player.playerState == PlayerStates.Healing) player.HealParty();
        player.playerState = player.playerState switch
        {
            PlayerStates.Healing => PlayerStates.Inn,
            PlayerStates.Training => PlayerStates.Barracks,
            var state => state,
        };
    }
}
