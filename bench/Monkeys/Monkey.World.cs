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

/// What it does to the surroundings of the game.
partial class Monkey
{
    static readonly TimeSpan[] jumps = [TimeSpan.FromMinutes(1), TimeSpan.FromHours(1), TimeSpan.FromHours(9), TimeSpan.FromDays(1), TimeSpan.FromDays(8)];
    static readonly GameLanguages[] languages = Enum.GetValues<GameLanguages>();

    /// They outlive a start, as the file of the real game does.
    SettingsStore settings = new();

    /// What lies on the player's second computer, where the game is new at first.
    (FakeDisk Disk, string? User, SettingsStore Settings, bool IsNew) elsewhere = (new(), null, new(), true);

    /// Whoever has two computers wants the same save on both.
    bool hasChangedSeats;

    float aspect;
    int frameErrors;

    /// In seconds of play.
    double played, backSince = double.NegativeInfinity, waited;

    /// The game notices a while later that the backend is back, and gives up calls that have waited.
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

    /// Its battles take long. Whoever is new wins some unseen, so that lessons come.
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
            computer.Player!.CollectReward(new PlayerReward(RewardType.Artifact, 1, 1), new("Monkey"));      // a lesson is about the first
        }
        computer.Game.Open(() => computer.Get<IGameSceneManager>().LoadKingdomScene(forceReloadScene: true));
    }

    void Resize()
    {
        aspect = AnyAspect();
        Note($"resize to {aspect:0.00}");
        Host.Stage.Resize(aspect);
    }

    /// Upright, as wide as most screens, or of any width.
    float AnyAspect() => random.Next(3) switch
    {
        0 => float.Lerp(Stage.MinAspect, Stage.MaxAspect, random.NextSingle()),
        1 => SceneTime.Desktop,
        _ => float.Lerp(Stage.MaxAspect, Stage.MaxWindowAspect, random.NextSingle()),
    };

    /// As the list of languages does, which opens at home.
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
        var way = jumps[random.Next(jumps.Length)] * (random.Next(3) == 0 ? -1 : 1);
        Note($"move the clock by {way}");
        clock.Now += way;
    }

    /// The backend refuses or is silent, until it is asked again.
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
        if (IsOffline) backSince = played;                        // the next run hears of what was still asked
        var isDeleted = computer.Get<ISaveGameService>().Blocks.Present.HasFlag(SaveBlockReason.Deleted);
        if (!isKilled) computer.Close();                          // a battle may end meanwhile, and pay
        currencyPanel?.Leave(isKilled);
        if (isKilled) computer.Kill();
        if (isDeleted)                                            // the next game is a first one
        {
            ForgetPurse();
            isNew = true;
        }
        if (goesElsewhere) ChangeSeats();
        Start(isPreview: random.Next(10) == 0);
        (computer.Line.IsSilent, waited) = (isSilent, 0);
    }

    /// The online world is the same, and two who have chosen one name there have to agree on a save.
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
        services.Get<Scene>().Pictures.Begin(PixelsPerUnit);      // nobody looks at them
        frameErrors = 0;
    }
}
