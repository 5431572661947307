using Game.Characters;
using Game.Notifications;
using Game.Players;
using Game.Players.Energy;
using Game.Players.Messages;
using Game.Rewards;
using Game.Saves;
using Game.StaticData.Economy;
using Infrastructure.Clocks;
using Infrastructure.Versions;

namespace Game.Shell;

/// Brings back the player of the save, or begins with a new one. Whoever calls it then shows the player to the rest of the game.
public sealed partial class GameFlow(
    IDataFileLoader files, IDataFileSaver disk, ISaveGameService saves, IMutableSavedDataProvider savedData,
    IPlayerFactory players, IMutableLocalPlayerProvider pending, ILocalPlayerProvider local, ICharacterFactory characters,
    PlayerMessagesManager inbox, IDeviceNotificationsHelper reminders, ITimeProvider clock, GameEconomyDataObject economy, EnergyConfiguration energy)
{
    /// Without a player the game can't go on: a newer program is needed, or the player decides to begin anew.
    public GameStart Init()
    {
        if (!files.Load(out var save))
        {
            if (files.DidDiskFail) return GameStart.DiskDoesNotAnswer;
            return disk.HasLocalData ? Refuse(GameStart.Unreadable, SavingBlock.NotPlayable) : CreateNewGame();
        }
        if (save.IsFromNewerVersion()) return Refuse(GameStart.WrittenByNewerVersion, SavingBlock.WrittenByNewerVersion);
        if (save.HasMigrationToRun()) disk.KeepBeforeMigration();     // an attempt that fails writes nothing: the next one copies the same
        return MakePlayable(save) ? Continue(save) : Refuse(GameStart.Unreadable, SavingBlock.NotPlayable);
    }

    /// The newest one that can be played, where the present one can't.
    public PlayerSaveData? FindOlderSave() => files.LoadOlderSaves().FirstOrDefault(save => !save.IsFromNewerVersion() && MakePlayable(save));

    /// The present save stays beside it.
    public GameStart GoBackTo(PlayerSaveData older)
    {
        disk.BeginAnew();
        return Continue(older);
    }

    public GameStart CreateNewGame()
    {
        disk.BeginAnew();
        var data = new PlayerData([], clock) { playerState = PlayerStates.Init, gold = economy.newGameGold };
        data.armySizeCapData.cap = economy.armyCapData.initialArmyCap;
        var save = new PlayerSaveData { playerData = data, version = AppVersion.Text };
        save.InitPlayerEnergy(energy);
        Take(save);
        return GameStart.New;
    }

    /// The first heroes of a new game.
    public void SetInitialParty(params IEnumerable<int> characterIds)
    {
        var player = local.LocalPlayer ?? throw new InvalidOperationException("Heroes join a player, and there is none yet.");
        if (player.AllCharacters.Count > 0) throw new InvalidOperationException("This game has begun already.");
        foreach (var id in characterIds) player.AddCharacterToPlayer(characters.CreateWithBaseInitials(id, player));
        player.playerState = PlayerStates.Overworld;
        saves.Save();
    }

    /// At the start, and whenever the player comes back to the window.
    public void HandleSessionStart()
    {
        reminders.UpdatePlayerGeneralNotification();
        if (local.LocalPlayer is not { } player) return;
        var tomorrow = clock.Now.Date.AddDays(1).toRoundedTimestamp();
        if (player.data.nextTimeToIncrementPlayDays == tomorrow) return;
        player.data.numOfDaysPlaying++;
        player.data.nextTimeToIncrementPlayDays = tomorrow;
    }

    static bool MakePlayable(PlayerSaveData save) => save.PerformDataMigrationsIfNeeded() && PlayerSaveData.ValidateSavedDataForState(save);

    GameStart Continue(PlayerSaveData save)
    {
        var (writer, lastVisit) = (save.version, save.playerData.lastSaveTime);
        Take(save);
        local.RunWhenLocalPlayerReady(player => GoOn(player, writer, lastVisit.localTimeFromTimestamp()));
        return GameStart.Continued;
    }

    GameStart Refuse(GameStart reason, SavingBlock block)
    {
        saves.Blocks.Add(block);
        return reason;
    }

    void Take(PlayerSaveData save)
    {
        savedData.Set(save);
        pending.Set(players.Create(save));
        saves.Blocks.Lift(SavingBlock.Starting | SavingBlock.NotPlayable);
        local.RunWhenLocalPlayerReady(player =>
        {
            player.SessionStartTime = clock.Now;
            GoldSystem.RefreshTavernDataIfNeeded(player, playerRequestedRefresh: false);
            HandleSessionStart();
        });
    }

    void GoOn(IPlayer player, string? writer, DateTime lastVisit)
    {
        var welcome = economy.welcomeBackData;
        if ((clock.Now - lastVisit).Days >= welcome.ThresholdInDays && player.daysSinceWelcomeBackReward >= welcome.OncePerDays)
        {
            inbox.AddWelcomeBackMessage(welcome);
            player.data.lastWelcomeBackRewardTime = clock.Now.toTimestamp();
        }
        if (Version.Parse(writer!) < Version.Parse(AppVersion.Text)) inbox.AddWhatsNewMessage();
        FinishVisit(player);
        saves.Save();
    }

    /// The game ended while the heroes were with the healer or the trainer.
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
