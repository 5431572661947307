/*
 * Builds a battle map for tests: a started game, a battle made from a map text, and the visuals
 * that draw it. The constructor places the characters by the rules and draws them one after
 * another, so a test begins with a finished board. Afterwards Run lets time pass or waits for
 * work, while Begin only starts work that goes on during later runs. Disposing ends the game and
 * fails the test if the host has collected errors.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Game.Battles;
using Game.Battles.Board;
using Game.Battles.Flow;
using Game.Battles.Map;
using Game.Characters;
using Game.Players;
using Game.Widgets.FloatingLabels;
using Infrastructure.Chance;
using Infrastructure.Wiring;
using Xunit;

namespace Tests.Battles.Map;

/// A battle map with its characters, without a running battle. The test decides what is shown.
sealed class ShownBoard : IDisposable
{
    /// <summary>
    /// Six columns and eight rows, the lowest of which is y = 0. The friends start on the f tiles,
    /// the first one on (1, 1), and the enemies on the e tiles.
    /// </summary>
    public const string Plain = """
        ......
        .e..e.
        ......
        #.^~..
        ......
        ......
        .f..f.
        ......
        """;

    /// <summary>
    /// Map texts name tile objects by their type in lower case. The configurations carry nothing
    /// but the type.
    /// </summary>
    static readonly Dictionary<string, BattleTileObjectConfig> tileObjects = Enum.GetValues<BattleTileObjectType>()
        .ToDictionary(type => type.ToString().ToLowerInvariant(), type => new BattleTileObjectConfig { tileObjectType = type });

    readonly StartedGame started;

    public ShownBoard(string map = Plain, string[]? heroes = null, string[]? enemies = null, string? dragon = null, float aspect = .45f,
        BattleScenery scenery = BattleScenery.Woods)
    {
        started = new(aspect);
        var data = new BattleMapTextParser("test", tileObjects, []).Read(map);
        Friends = [.. (heroes ?? ["aldric", "kaya"]).Select(Create)];
        Enemies = [.. (enemies ?? ["gorm", "rattler"]).Select(Create)];
        var info = new BattleInfo(Friends, [Enemies]);
        // Dragons come with players, so the information is built anew from two players. Each side
        // gets a dragon of its own, though both are of the same kind.
        if (dragon is not null) info = new(new FakePlayer { Dragon = Create(dragon) }, new FakePlayer { Dragon = Create(dragon) });

        var services = new Container("Board", Game.Host.Services);
        var scene = new Scene("Board", Game.Host.Scene.Loop, Game.Host.Scene.Pictures) { Services = services };
        services.BindInstance(scene);
        // Functions instead of values, because Visuals is still null here and is created a few
        // lines below.
        services.BindInstance(new HeroFloatingLabelConfig { Faces = () => Visuals!.Faces, Bodies = () => Visuals!.Bodies });
        services.Bind<IFloatingLabelHeroWrapper, FloatingLabelHeroWrapper>();
        Game.Host.Scene.Root.Add(scene.Root.Fill());
        Visuals = new TemplateInstantiator<BattleMapVisuals>(root => root.Fill().BattleMap()).Create(scene.Root);
        // The fixed seed makes chance repeat itself from run to run.
        Battle = new(info, data, new DefaultGameRandom(1), Visuals);
        Visuals.Show(Battle, Scenery.Of(scenery));

        // The order matters: the state has to know both sides before its lists are calculated, and
        // the wave has to be initialized before TileOf can tell where a character stands.
        var state = Battle.BattleState;
        state.SetFriendlyCharacters(Friends, info.FriendlyDragon);
        state.SetEnemyCharacters(Enemies, info.EnemyDragon);
        state.RecalculateActingCharacters();
        state.UpdateTurnSafeCharacters();
        Battle.BattleMapManager.InitializeWave(0);
        foreach (var character in state.TurnSafeCharactersAndDragons)
        {
            character.FullHeal();
            // Waits until each figure is drawn before the next one begins.
            Run(() => Visuals.DrawCharacter(character, TileOf(character), state.IsEnemy(character), default));
        }
        Run(seconds: .5);
    }

    public PlayedGame Game => started.Game;
    public BattleMapVisuals Visuals { get; }
    public BattleEngineUtils Battle { get; }
    public ICharacter[] Friends { get; }
    public ICharacter[] Enemies { get; }

    public HeroVisuals this[ICharacter character] => Visuals.DrawnCharacters[character];

    /// All visible texts and numbers above characters.
    public string[] Labels => [.. Visuals.Object.GetAll<FloatingLabel>(includeInactive: false).Select(label => label.textLabel.PlainText)];

    public GridPosition TileOf(ICharacter character) => Battle.BattleMapManager.GetCharacterPositions(character).Origin;

    /// The point on the stage at this height above a character's feet.
    public Vector2 PointOn(ICharacter character, float height) => this[character].PointAt(this[character].ToWorld(new(0, height)));

    public void Run(double seconds) => Game.Host.Run(seconds);
    public void Run(Func<ValueTask> work) => Game.Host.Run(() => work().AsTask());
    /// <summary>
    /// Returns at once. The work only gets further while the host runs, and a test that needs its
    /// end passes the task to Run.
    /// </summary>
    public Task Begin(Func<ValueTask> work) => Game.Host.Scene.Loop.Begin(() => work().AsTask());

    public void Dispose()
    {
        started.Dispose();
        Assert.Empty(Game.Host.Errors);
    }

    /// <summary>
    /// Uses the started game, which the constructor therefore sets first. Level and rank are the
    /// same for all figures.
    /// </summary>
    ICharacter Create(string figure)
        => started.Get<ICharacterFactory>().CreateCharacter(RealContent.IdOf(figure), level: 10, player: null, rank: 2, ascensionLevel: 0, shouldCacheStats: false);
}
