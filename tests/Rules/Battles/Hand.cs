/*
 * Plays a battle the way a person at the screen would, with no real interface. The constructor
 * starts the engine in a frame loop, and this object serves the manual action manager both as HUD
 * and as source of input. Tap turns words into events and runs the loop after each, so that the
 * battle has reacted before the next tap. Tests then read Highlights, Panel and the board. Dispose
 * has to be called at the end, to release the engine and the content.
 */
using Engine;
using Game.Battles.Automation;
using Game.Battles.Control;
using Game.Battles.Flow;
using Game.Battles.Hud;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;
using static Game.Battles.Map.BattleTileHighlightType;

namespace Tests.Battles;

/// Controls the heroes of a board by taps, and reads the highlights of the tiles.
public sealed class Hand : NoBattleUI, IBattleUserInputListener, IDisposable
{
    readonly FrameLoop loop = new();
    readonly BattleUIState uiState = new();
    readonly IDisposable content;
    readonly Board board;
    bool isAuto;

    /// <summary>
    /// The engine asks for isAuto through a function, so a later "auto" tap takes effect in the
    /// running fight. The wait brings the fight to its first choice; before that nobody may be
    /// listening for taps.
    /// </summary>
    public Hand(Board board)
    {
        (this.board, content) = (board, board.UseContent());
        var autoActionManager = new AutomatedBattlePlayerActionManager(board.Battle);
        var manual = new ManualBattlePlayerActionManager(board.Battle, this, uiState, this, autoActionManager);
        Engine = new(board.Battle, new() { Automated = autoActionManager, Manual = manual, IsAutoBattleEnabled = () => isAuto });
        Fight = loop.Begin(() => Engine.Run());
        Wait();
    }

    public event Action<GridPosition>? OnTileClicked;
    public override event Action? OnSkipTurn, OnDeleteCharacter, OnAutoBattleActivated;
    public override event Func<CharacterAbility, bool>? OnAbilitySelected;
    public override event Action<CharacterAbility>? OnAbilityActivated;

    public BattleEngine Engine { get; }
    public Task Fight { get; }

    /// What the HUD describes at the moment.
    public string Panel { get; private set; } = "";

    /// The highlights of all tiles, in the format of the board, with spaces between rows.
    public string Highlights
    {
        // Rows are read from the highest y down, because y grows upwards while a drawing starts
        // with its top row.
        get
        {
            var wave = board.Battle.BattleMapManager.BattleMapData.Waves[0];
            return string.Join(' ', Enumerable.Range(0, wave.height).Reverse().Select(y => string.Concat(Enumerable.Range(0, wave.width).Select(x => SignAt(new(x, y))))));
        }
    }

    /// Taps separated by spaces: a letter is the tile of that character, "2,0" a tile, "#2" the second ability.
    public Hand Tap(string taps)
    {
        foreach (var tap in taps.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            Press(tap);
            Wait();
        }
        return this;
    }

    /// <summary>
    /// Runs 100 frames of 0.1, ten seconds of game time, for walks and enemy turns to finish. A
    /// failure inside the fight would otherwise stay hidden in its task; GetResult throws the
    /// original exception, not an aggregate.
    /// </summary>
    public void Wait()
    {
        for (var frame = 0; frame < 100; frame++) loop.Step(.1f);
        if (Fight.IsFaulted) Fight.GetAwaiter().GetResult();
    }

    public override void ShowCharacterInfoPanel(ICharacter character, bool isEnemy, bool didAlreadyAct) => Panel = character.DisplayName + (didAlreadyAct ? " has acted" : "");
    public override void ShowTileInfoPanel(BattleMapTileData tile) => Panel = "tile";
    /// <summary>
    /// The description survives unless the character info is to be hidden as well.
    /// </summary>
    public override void HideDynamicHudElements(bool shouldHideCharacterInfo) => Panel = shouldHideCharacterInfo ? "" : Panel;

    public void Dispose()
    {
        // The engine goes first, since it works with the content.
        Engine.Dispose();
        content.Dispose();
    }

    /// <summary>
    /// Whole words are matched before patterns, and what remains must be a single letter, or Single
    /// throws. Places have one digit per coordinate: "2,0" is x 2, y 0, and "#2" is index 1. An
    /// event without a listener throws, so a tap can't be lost unnoticed. For "auto" the flag is
    /// set before the event, so that listeners already find it on.
    /// </summary>
    void Press(string tap)
    {
        switch (tap)
        {
            case "skip": OnSkipTurn!(); break;
            case "delete": OnDeleteCharacter!(); break;
            case "use": OnAbilityActivated!(uiState.SelectedAbility!); break;
            case "auto":
                isAuto = true;
                OnAutoBattleActivated!();
                break;
            case ['#', var place]: OnAbilitySelected!(board.Battle.BattleState.ActingCharacter!.CharacterAbilities[place - '1']); break;
            case [var x, ',', var y]: OnTileClicked!(new(x - '0', y - '0')); break;
            default: OnTileClicked!(board.PlaceOf(tap.Single())); break;
        }
    }

    /// <summary>
    /// The background shows only where the tile has no highlight of its own. Unknown highlights
    /// throw, so that a new kind must get a sign here before a test can pass over it.
    /// </summary>
    char SignAt(GridPosition position) => uiState.GetHighlightForPosition(position) switch
    {
        None => uiState.BackgroundHighlightPerTile.GetValueOrDefault(position) switch
        {
            None => '.',
            DangerZone => '!',
            ActionHighlightPositive => '*',
            ActionHighlightNegative => '%',
            var other => throw new InvalidOperationException($"{other} behind {position}"),
        },
        SelectActingCharacter or SwitchActingCharacter => 'o',
        ActingCharacterSelected => '@',
        ActingCharacterSelectedSupport => '+',
        PossibleMovement => 'm',
        InstantHarmfulAbility => 'X',
        PossibleHarmfulAbility => 'x',
        InstantSupportAbility => 'H',
        PossibleSupportAbility => 'h',
        NotInSight => '?',
        InfoSelected => 'i',
        ActiveCharacterNoActions => '-',
        var other => throw new InvalidOperationException($"{other} at {position}"),
    };
}
