/*
 * Performs a random action of a simulated player when Act is called. Half of the calls first try
 * to jump from home to a destination; the others, and jumps that find no way, draw from a weighted
 * table of taps, drags, typing, keys and changes to the surroundings. Targets mostly come from
 * Something, which prefers what was chosen less often, and input goes to Host.Touches and
 * Host.Keyboard. Actions write a note before they act, so that the notes tell what preceded an
 * error. The draws share one random source, so an added or removed draw shifts the later ones.
 */
using System.Numerics;
using Engine;
using Engine.Input;
using Game.Altars;
using Game.Art;
using Game.Artifacts;
using Game.Battles;
using Game.Battles.Board;
using Game.Battles.Starts;
using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Characters;
using Game.CloudSaves;
using Game.CloudSaves.Linking;
using Game.Dragons;
using Game.Empire;
using Game.Empire.Builders;
using Game.Guilds;
using Game.Guilds.Requests;
using Game.Identity;
using Game.Kit;
using Game.LiveEvents.Deck;
using Game.Missions.Going;
using Game.Passes;
using Game.Players;
using Game.QuickGo;
using Game.Screens.Routing;
using Game.Shell;
using Game.Stages;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;
using Tests.Stickers;

/// The monkey's actions with mouse, fingers and keyboard.
partial class Monkey
{
    static readonly Key[] keys = Enum.GetValues<Key>();
    /// <summary>
    /// Covers markup, format placeholders, quotes, letters beyond ASCII, characters of two UTF-16
    /// units, blanks, a negative number, one too large for 32 bits, a long text and a line break.
    /// </summary>
    static readonly string[] texts = ["a", "7", "Rowan", "<b>bold</b>", "{0} %s", "'; --", "ß漢字é", "🐉🐉", "  ", "-5", "999999999999", new('x', 400), "\n"];

    static readonly string[] landmarks = ["hero", "target", "step"];
    static readonly GoOptionType[] goOptions = Enum.GetValues<GoOptionType>();
    static readonly IReadOnlyList<ArtifactType> pieces = ArtifactTypeExtensions.AllValidArtifactValues;
    static readonly PassType[] passes = Enum.GetValues<PassType>();
    /// <summary>
    /// Counts choices by NameOf and by PlaceOf in one dictionary; the place adds a position to the
    /// name, which keeps the keys apart.
    /// </summary>
    readonly Dictionary<string, int> touched = [];

    /// <summary>
    /// Null unless the battle scene is found, so it also tells whether a battle is on.
    /// </summary>
    Container? Board => computer.Get<Scenes>().Find(IGameSceneManager.BATTLE_SCENE)?.Services;

    void Act()
    {
        if (random.Next(2) == 0 && GoSomewhere()) return;
        // Each case begins where the one above ends: a roll of 78 turns the wheel, which has the
        // four rolls from 75 to 78. TapSomething has 57 of 100 in its two cases.
        switch (random.Next(100))
        {
            case < 55: TapSomething(); break;
            case < 65: Tap(Anywhere(), "anywhere"); break;
            case < 75: Drag(); break;
            case < 79: Turn(); break;
            case < 82: Hold(); break;
            case < 85: TapTwice(); break;
            case < 89: Type(); break;
            case < 95: Press(Key.Escape); break;
            case < 97: TapSomething(); break;
            case < 98: Resize(); break;
            case < 99: Press(keys[random.Next(keys.Length)]); break;
            default: Meddle(); break;
        }
    }

    Vector2 Anywhere()
    {
        var window = Host.Stage.WindowBounds;
        return new(window.Left + random.NextSingle() * window.Width, random.NextSingle() * window.Height);
    }

    /// Selects something to tap, preferably something that was tapped less often before.
    TappableElementInfo? Something()
    {
        // Compares a random sample of up to 20, first by the count of the name and then by that of
        // the place, so (1, 5) wins over (2, 0).
        const int Choice = 20;
        if (Host.StageInspector.Shuffled(random).Take(Choice).MinBy(thing => (touched.GetValueOrDefault(NameOf(thing)), touched.GetValueOrDefault(PlaceOf(thing)))) is not { } chosen) return null;
        // Counted when chosen, so drags and holds count as well as taps.
        foreach (var known in (string[])[NameOf(chosen), PlaceOf(chosen)]) touched[known] = touched.GetValueOrDefault(known) + 1;
        return chosen;
    }

    string NameOf(TappableElementInfo thing) => $"{Stack.TopScreen?.Name}/{thing.Names[0]}";
    /// <summary>
    /// Tells apart things of the same name, such as entries of a list. Rounding to steps of 50
    /// makes small shifts the same place: (120, 430) and (110, 440) both give 2 and 9.
    /// </summary>
    string PlaceOf(TappableElementInfo thing) => $"{NameOf(thing)} {thing.Point / 50:0}";

    void TapSomething()
    {
        // Tries the way on in one of two taps during a battle and one of five elsewhere; if there
        // is none, the usual choice follows.
        if (random.Next(Board is null ? 5 : 2) == 0 && FindWayOn() is { } point)
        {
            Tap(point, "the way on");
            return;
        }
        if (Something() is { } thing) Tap(thing.Point, $"{thing}");
        else Tap(Anywhere(), "nothing");
    }

    /// Finds a button that leads further, by its colour, or a place on the battle map. Random taps alone would hardly reach screens behind many others.
    Vector2? FindWayOn() => Board is { } battle
        ? RemoteControlTileLocator.Find(battle, landmarks[random.Next(landmarks.Length)])
        : FindButton(Palette.Green, Palette.Yellow);

    /// <summary>
    /// Picks a random usable button of these colours whose centre is not covered: the object found
    /// at that point must be the button itself. The cast to a nullable makes an empty result null
    /// instead of the point (0, 0).
    /// </summary>
    Vector2? FindButton(params RgbColor[] colors) => Host.Scene.Root.GetAll<ActionButton>(includeInactive: false)
        .Where(button => button is { IsOn: true, Interactable: true } && colors.Contains(button.Color))
        .OrderBy(_ => random.Next()).Select(button => (button.Object, Point: button.PointAt(button.GetCenterWorldPoint())))
        .Where(found => Host.StageInspector.ObjectAt(found.Point) == found.Object).Select(found => (Vector2?)found.Point).FirstOrDefault();

    void Tap(Vector2 point, string what)
    {
        Note($"tap {point.X:0} {point.Y:0} {what}");
        Host.Touches.Click(point.X, point.Y);
    }

    /// Opens a building or another destination from home, as quests and guides do.
    bool GoSomewhere()
    {
        if (!IsHome || IsInLand || computer.Get<Scenes>().Main?.Services is not { } kingdom) return false;
        var (navigator, buildings) = (kingdom.Get<DestinationNavigator>(), kingdom.Get<IEmpireManager>().Structures);
        var (building, goOption, pass) = (buildings[random.Next(buildings.Count)].Instance, goOptions[random.Next(goOptions.Length)], passes[random.Next(passes.Length)]);
        // Buildings and go options get three of ten draws each; the other four are split into 15,
        // so the guild gets 4 in 150. A null action means that the destination is locked, not
        // allowed or without a route.
        var (name, go) = random.Next(10) switch
        {
            < 3 => ($"to {building}", navigator.Structure(building)),
            < 6 => ($"by {goOption}", kingdom.Get<MissionsGoHandlerAggregator>().IsOptionAllowed(goOption) ? navigator.Of(goOption) : null),
            _ => random.Next(15) switch
            {
                0 => ("to the pillars", navigator.Pillars()),
                1 => ("to the profile", navigator.Profile()),
                2 => ("to the events", navigator.LiveEvent(null)),
                3 => ("to the guild", navigator.Guild()),
                4 => ("to many battles", kingdom.Get<IUnlockConditionsManager>().IsUnlocked(UnlockItemType.MultiBattle) ? () => AskForManyBattles(kingdom) : null),
                5 => ("to the cards' shop", kingdom.Get<IProjectContextSignalBus>().TryFireEmpty<ShowDeckShopDialogSignal>),
                6 => ("to a builder for sale", () => kingdom.Get<ExtraBuildersOfferUIController>().Show()),
                7 => ("to those who want to join", () => LeadGuild(kingdom).Forget()),
                8 => ("to the cloud", () => ConnectToCloud(kingdom).Forget()),
                9 or 10 => ("to an altar with somebody", WayToAltar(kingdom)),
                11 or 12 => ("to somebody's gear", WayToGear(kingdom)),
                13 => ("to the album", kingdom.WayToAlbum() is { } album ? WayTo(kingdom, album) : null),
                _ => ($"to {pass}", navigator.Pass(pass)),
            },
        };
        if (go is null) return false;
        Note($"go {name}");
        // The task is complete as soon as go returns, so nothing here waits for the work that was
        // started with Forget.
        computer.Game.Open(() =>
        {
            go();
            return Task.CompletedTask;
        });
        return true;
    }

    /// Opens an altar as the card of a hero or dragon does. Prefers dragons with joker shards.
    Action? WayToAltar(Container kingdom)
    {
        var (unlocks, router, owner) = (kingdom.Get<IUnlockConditionsManager>(), kingdom.Get<MapScreensManager>(), kingdom.Get<ILocalPlayerProvider>().LocalPlayer!);
        if (!unlocks.IsUnlocked(UnlockItemType.RankUpAltar)) return null;
        if (random.Next(2) == 0 && unlocks.IsUnlocked(UnlockItemType.Dragons) && owner.AllDragons.Count > 0)
            return () => router.Open(new DragonAltarOpenSignal(AltarType.RankUp, OneOfTheBest(owner.AllDragons.OrderByDescending(kingdom.Get<JokerShards>().JokerShardsOwned))));
        var altar = unlocks.IsUnlocked(UnlockItemType.AscensionAltar) ? AltarType.Ascend : AltarType.Abilities;
        return () => router.Open(new AltarOpenSignal(altar, OneOfTheBest(owner.AllCharacters.OrderByDescending(hero => hero.Power))));
    }

    /// Opens the equipment of one of the best heroes, as his card does.
    Action? WayToGear(Container kingdom)
    {
        if (!kingdom.Get<IUnlockConditionsManager>().IsUnlocked(UnlockItemType.RankUpAltar)) return null;
        var heroes = kingdom.Get<ILocalPlayerProvider>().LocalPlayer!.AllCharacters.OrderByDescending(hero => hero.Power);
        return WayTo(kingdom, new ShowArtifactEquipDialogSignal(pieces[random.Next(pieces.Count)], OneOfTheBest(heroes)));
    }

    /// <summary>
    /// Null if the router has no route for the request, which GoSomewhere treats as no way.
    /// </summary>
    static Action? WayTo<TSignal>(Container kingdom, TSignal request) => kingdom.Get<MapScreensManager>() is var router && router.HasRoute(request) ? () => router.Open(request) : null;

    /// <summary>
    /// Draws from the first five with equal chances. The list must not be empty, since MinBy would
    /// then return null.
    /// </summary>
    ICharacter OneOfTheBest(IEnumerable<ICharacter> ranked) => ranked.Take(5).MinBy(_ => random.Next())!;

    /// Makes the player the leader of a guild, which random taps would hardly achieve: founds a closed guild, and leaves any other one for it.
    static async Task LeadGuild(Container kingdom)
    {
        // Each step reads the player again, since the calls awaited before can change his guild. A
        // plain member leaves, founds a guild if he can pay, and as its leader sees the requests;
        // a leader or officer goes straight to the last step.
        var (deeds, arenaPlayers) = (kingdom.Get<PlayerGuildService>(), kingdom.Get<ILocalArenaPlayerProvider>());
        if (arenaPlayers.LocalArenaPlayer is not { HasGuild: true }) await arenaPlayers.RefreshCurrentPlayer();      // as the guild's screen does
        if (arenaPlayers.LocalArenaPlayer is { HasGuild: true, IsGuildLeaderOrOfficer: false }) await deeds.Leave();
        if (arenaPlayers.LocalArenaPlayer is { HasGuild: false } && deeds.CanPay)
            await deeds.Create(new()
            {
                displayName = "Apes",
                tag = "APE",
                description = "Uh",
                joinType = GuildJoinType.InviteOnly,
                banner = new() { color = "FF0000FF" },
                totalDaysToAutoKick = AutoKickOutLimit.TwoWeeks,
            });
        if (arenaPlayers.LocalArenaPlayer is { IsGuildLeaderOrOfficer: true }) await kingdom.Get<IGuildJoinRequestsDialogUIController>().Show(new());
    }

    /// Uses the same account name on both computers, so that their saves conflict.
    async Task ConnectToCloud(Container kingdom)
    {
        const string Name = "Ape";
        const double SecondsToOpen = .5;
        kingdom.Get<ICloudConnectionViewModel>().HandleClick(shouldTryRelinkingOnFailure: false, shouldSignInToExistingOnConflict: true);
        if (!await Host.Scene.Loop.Until(() => Stack.TopScreen is AccountSignInDialog, LongestWaiting)) return;
        await Host.Scene.Loop.Delay(SecondsToOpen);               // it is animated until then
        // If the name is already on the screen, it is tapped; otherwise it is typed and confirmed.
        if (Host.StageInspector.PointOf(Name) is { } known)
        {
            Tap(known, Name);
            return;
        }
        Host.Keyboard.Type(Name);
        Host.Keyboard.Press(Key.Enter);
    }

    /// Opens the settings for repeated battles, as for a stage that was won before. The party can have free places, since only then reserves can be selected.
    void AskForManyBattles(Container kingdom)
    {
        // The upper bound of Next is exclusive, hence the added 1: the party has from none to
        // MaxPartySize of the strongest heroes.
        var battle = kingdom.Get<IBattleInfoCreator>().CreateBattleInfo(new(kingdom.Get<IEpisodeIndices>().Stages["CampaignStage-E01-S05"], SagaDifficulty.Normal)
        {
            battleConfigKey = "monkey",
            playerPartySerialIds = kingdom.Get<ILocalPlayerProvider>().LocalPlayer!.AllCharacters.OrderByDescending(hero => hero.Power).Take(random.Next(BattleInfo.MaxPartySize) + 1).Select(hero => hero.SerialId),
        });
        battle.WasAutoBattleUsed = battle.WasEntirelyAutoBattle = true;
        kingdom.Get<IMultiBattleSettingsDialogUIController>().ShowSettings(new(battle, chosen => kingdom.Get<IBattleStarter>().StartBattle(chosen, isMultiBattle: true))).Forget();
    }

    /// Taps two things in the same frame, as with two fingers.
    void TapTwice()
    {
        // The second finger looks for its own target half of the time; otherwise, or if it finds
        // none, it shares that of the first.
        var (one, other) = (Something(), random.Next(2) == 0 ? Something() : null);
        Note($"tap at once {one} and {other}");
        if (one == null) return;
        other ??= one;
        // Both fingers go down before one is lifted, and no Run comes between, so no frame passes
        // during the four events.
        Host.Touches.Down(one.Point.X, one.Point.Y);
        Host.Touches.Down(other.Point.X, other.Point.Y, finger: 1);
        Host.Touches.Up(one.Point.X, one.Point.Y);
        Host.Touches.Up(other.Point.X, other.Point.Y, finger: 1);
    }

    void Drag()
    {
        const int Moves = 8;
        var (from, to) = (Something()?.Point ?? Anywhere(), Anywhere());
        Note($"drag {from:0} to {to:0}");
        Host.Touches.Down(from.X, from.Y);
        for (var move = 1; move <= Moves; move++)
        {
            // Runs the game before each move, so that it can see the finger travel. The cast below
            // keeps the fraction: move 2 of 8 gives 0.25, and the last gives 1, exactly the end
            // point.
            Run(1 / 60.0);
            var point = Vector2.Lerp(from, to, (float)move / Moves);
            Host.Touches.Move(point.X, point.Y);
        }
        Host.Touches.Up(to.X, to.Y);
    }

    void Turn()
    {
        var (point, direction) = (Anywhere(), random.Next(-600, 600));
        Note($"turn the wheel at {point:0} by {direction}");
        Host.Touches.Turn(point.X, point.Y, direction);
    }

    void Hold()
    {
        if (Something() is not { } thing) return;
        Note($"hold {thing}");
        if (random.Next(2) == 0) Host.Touches.RightClick(thing.Point.X, thing.Point.Y);
        else
        {
            Host.Touches.Down(thing.Point.X, thing.Point.Y);
            // Keeps the finger down while the game runs; without this it would be a mere tap.
            Run(1);
            Host.Touches.Up(thing.Point.X, thing.Point.Y);
        }
    }

    void Type()
    {
        var text = texts[random.Next(texts.Length)];
        // Trimmed only for the note, where blanks and the line break thus appear as nothing; the
        // text is typed whole.
        Note($"type {text.Trim()}");
        Host.Keyboard.Type(text);
        if (random.Next(3) == 0) Host.Keyboard.Press(Key.Enter);
    }

    void Press(Key key)
    {
        Note($"press {key}");
        Host.Keyboard.Press(key);
    }
}
