using Engine;
using Engine.Drawing;
using Game.Campaign;
using Game.Campaign.Locating;
using Game.Explore;
using Game.Missions;
using Game.Rewards;
using Game.Saves;
using Game.Shell;
using Infrastructure.Clocks;
using Infrastructure.Cloud;
using Infrastructure.Device;
using Infrastructure.Localization;
using Infrastructure.Wiring;
using Tests.Saves;

/// The monkey's changes to the game's environment.
partial class Monkey
{
    static readonly TimeSpan[] jumps = [TimeSpan.FromMinutes(1), TimeSpan.FromHours(1), TimeSpan.FromHours(9), TimeSpan.FromDays(1), TimeSpan.FromDays(8)];
    static readonly GameLanguages[] languages = Enum.GetValues<GameLanguages>();

    /// Kept when the game restarts, like the settings file of the real game.
    SettingsStore settings = new();

    /// The state of the player's second computer. The game is new there at first.
    (FakeDisk Disk, string? User, SettingsStore Settings, bool IsNew) elsewhere = (new(), null, new(), true);

    /// True if the player has changed to the other computer and should connect to the cloud, to get the same save on both.
    bool hasChangedSeats;

    float aspect;
    int frameErrors;

    /// In seconds of play.
    double played, backSince = double.NegativeInfinity, waited;

    /// Remains true for a while after the backend is back, since waiting calls still fail.
    bool IsOffline => IsCutOff || played < backSince + LongestWaiting;

    bool IsCutOff => computer.Line.IsSilent || computer.Cloud.Reachability == NetworkReachability.NotReachable;

    void Meddle()
    {
        switch (random.Next(9))
        {
            case 0 or 1: Resize(); break;
            case 2: ChangeLanguage(); break;
            case 3 or 4: MoveClock(); break;
            case 5: CutOff(); break;
            case 6: LookAway(); break;
            case 7: Restart(isKilled: true); break;
            case 8: Restart(isKilled: false); break;
        }
    }

    /// Wins some of the next stages without battles, which would take long, so that tutorials start.
    void WinUnseen()
    {
        const int MostWins = 4;
        if (IsInLand)
        {
            Note("leave the road");
            computer.Player!.data.shouldRunExploreExperience = false;
            computer.Get<IPlayerSideQuestManager>().RestartProgression(SideQuestType.ExploreTemplate);
            computer.Game.Open(() => computer.Get<IExploreOrchestrator>().EndExplore());
            return;
        }
        for (var wins = random.Next(MostWins); wins >= 0 && computer.Get<IStageLocator>().GetFirstUnlockedAndUncompletedStageId(true) is { } next; wins--)
        {
            Note($"win {next.episodeNumber}-{next.stageNumber}");
            computer.Get<ISagaProgressManager>().HandleStageCompletion(EpisodeType.Story, next.stageId, next.difficulty, StageStars.ThreeStars, null, null, null);
            computer.Player!.CollectReward(new PlayerReward(RewardType.Artifact, 1, 1), new("Monkey"));      // a tutorial needs the first artifact
        }
        computer.Game.Open(() => computer.Get<IGameSceneManager>().LoadKingdomScene(forceReloadScene: true));
    }

    void Resize()
    {
        aspect = AnyAspect();
        Note($"resize to {aspect:0.00}");
        Host.Stage.Resize(aspect);
    }

    /// An upright window, one of the usual width, or any other.
    float AnyAspect() => random.Next(3) switch
    {
        0 => float.Lerp(Stage.MinAspect, Stage.MaxAspect, random.NextSingle()),
        1 => SceneTime.Desktop,
        _ => float.Lerp(Stage.MaxAspect, Stage.MaxWindowAspect, random.NextSingle()),
    };

    /// Changes the language and reloads the kingdom, as the language list does.
    void ChangeLanguage()
    {
        if (!IsHome || IsInLand) return;
        var language = languages[random.Next(languages.Length)];
        Note($"speak {language}");
        computer.Get<LanguageChooser>().ApplyLanguage(language);
        computer.Game.Open(() => computer.Get<IGameSceneManager>().LoadKingdomScene(forceReloadScene: true));
    }

    void MoveClock()
    {
        var offset = jumps[random.Next(jumps.Length)] * (random.Next(3) == 0 ? -1 : 1);
        Note($"move the clock by {offset}");
        clock.Now += offset;
    }

    /// Makes the backend unreachable or silent, or available again.
    void CutOff()
    {
        if (IsCutOff)
        {
            Note("backend is back");
            backSince = played;
            computer.Cloud.Reachability = NetworkReachability.ReachableViaLocalAreaNetwork;
            computer.Line.IsSilent = false;
        }
        else if (random.Next(2) == 0)
        {
            Note("backend is gone");
            computer.Cloud.Reachability = NetworkReachability.NotReachable;
        }
        else
        {
            Note("backend is silent");
            (computer.Line.IsSilent, waited) = (true, 0);
        }
    }

    void LookAway()
    {
        Note("look away");
        Host.Application.Focus(false);
        Host.Application.Pause(true);
        Run(.2);
        if (random.Next(2) == 0) MoveClock();
        Host.Application.Pause(false);
        Host.Application.Focus(true);
    }

    void Restart(bool isKilled)
    {
        var goesElsewhere = random.Next(10) == 0;
        Note($"{(isKilled ? "kill" : "close")}{(goesElsewhere ? ", and sit down at the other computer" : "")}");
        var isSilent = computer.Line.IsSilent && random.Next(2) == 0;
        if (IsOffline) backSince = played;                        // the next run may still get errors of old calls
        var isDeleted = computer.Get<ISaveGameService>().Blocks.Present.HasFlag(SaveBlockReason.Deleted);
        if (!isKilled) computer.Close();                          // a battle may end meanwhile and give rewards
        currencyPanel?.Leave(isKilled);
        if (isKilled) computer.Kill();
        if (isDeleted)                                            // the next start is a new game
        {
            ForgetPurse();
            isNew = true;
        }
        if (goesElsewhere) ChangeSeats();
        Start(isPreview: random.Next(10) == 0);
        (computer.Line.IsSilent, waited) = (isSilent, 0);
    }

    /// Continues on the other computer. Both use the same online world.
    void ChangeSeats()
    {
        var here = (computer.Disk, computer.RememberedUser, settings, isNew);
        (computer.Disk, computer.RememberedUser, settings, isNew) = elsewhere;
        elsewhere = here;
        ForgetPurse();
        hasChangedSeats = true;
    }

    void ForgetPurse()
    {
        currencyPanel?.Dispose();
        currencyPanel = null;
    }

    void OpenSettings(Container services)
    {
        DeviceSettings.Replace(settings);
        GameClock.Replace(clock);
        services.Get<Scene>().Pictures.Begin(PixelsPerUnit);      // low resolution, since nobody looks at them
        frameErrors = 0;
    }
}
