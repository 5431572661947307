using Engine;
using Engine.Building;
using Engine.Input;
using Game.Battles.Board;
using Game.Battles.Flow;
using Game.Battles.Hud.Abilities;
using Game.Battles.Map;
using Game.Characters;
using Game.Kit;
using Game.Screens;
using Game.Screens.Tooltips;
using Infrastructure.Wiring;
using static Game.Battles.Map.BattleTileHighlightType;

namespace Game.Battles.Hud;

/// Keyboard control for battles. It uses the same buttons and clicks as the mouse, so tutorials, stories and dialogs can restrict it in the same way.
public sealed class BattleKeyboardHandler : Component, IUpdate
{
    const Key EndsTurn = Key.E, Automates = Key.A;
    const double UntilAsked = .5;

    /// A tile outside of the map. A click there deselects the character.
    static readonly GridPosition besideTheMap = new(-1, -1);
    static readonly (Key Key, int X, int Y)[] directions = [(Key.Up, 0, 1), (Key.Down, 0, -1), (Key.Left, -1, 0), (Key.Right, 1, 0)];

    readonly List<SceneObject> signs = [];

    [Inject] readonly Keyboard keyboard = null!;
    [Inject] readonly TouchDispatcher touchDispatcher = null!;
    [Inject] readonly IScreensStackManager screens = null!;
    [Inject] readonly IInfoTooltipManager tooltips = null!;
    [Inject] readonly BattleEngineUtils battle = null!;
    [Inject] readonly BattleUIState uiState = null!;
    [Inject] readonly BattleMapVisuals board = null!;

    public required BattleUI Hud { get; init; }

    /// Receives Enter, which clicks the selected tile or uses an ability that needs no target.
    public required BackButtonListener Listener { get; init; }

    AbilitySelectionPanel Abilities => Hud.abilitySelectionPanel;

    /// The player's heroes who can still act.
    ICharacter[] SelectableHeroes => [.. battle.BattleState.FriendlyActingCharacters
        .Where(hero => battle.BattleState.ActingTeamTurnCharacters.Contains(hero) && board.DrawnCharacters.GetValueOrDefault(hero) is { IsGrey: false })];

    public void Update()
    {
        foreach (var sign in signs) sign.SetActive(Hud.place.IsBeside);
        if (touchDispatcher.LastUsed > keyboard.LastUsed) board.ground.KeyboardCursorTile = null;
        if (screens.TopScreen is { IsOn: true } and not InfoTooltipView) return;
        if (Take(EndsTurn)) Press(Hud.battleBottomContainer.SkipButton);
        if (Take(Automates)) Press(Hud.autoBattleButton.ToggleButton);
        for (var i = 0; i < Abilities.abilityItems.Length; i++)
            if (Take(Key.One + i) && Abilities.GetItemAtIndex(i) is { } item) Choose(item);
        if (Take(Key.Tab)) ChooseNext(keyboard.IsHeld(Key.Shift) ? -1 : 1);
        foreach (var (key, x, y) in directions)
            if (Take(key)) Point(x, y);
    }

    protected override void OnCreate()
    {
        AddKeyTooltip(Hud.battleBottomContainer.SkipButton, EndsTurn);
        AddKeyTooltip(Hud.autoBattleButton.ToggleButton, Automates);
        foreach (var (i, item) in Abilities.abilityItems.Index())
        {
            item.button.WithHoverTooltip(() => item.ShowTooltip($" ({i + 1})"));
            Sign(item.button, $"{i + 1}");
        }
        Sign(Hud.hint, $"{Key.Tab}");
    }

    protected override void OnEnable() => ListenWhileOn(() => Listener.OnEnterPressed += HandleEnter, () => Listener.OnEnterPressed -= HandleEnter);

    void AddKeyTooltip(ActionButton button, Key key)
    {
        button.WithHoverTooltip(() => tooltips.ShowTooltipUsingPayload(new(button.Object, new()
        {
            Title = $"{button.Label.PlainText.ReplaceLineEndings(" ")} ({key})",
            AllowHeaderDivider = false,
        })));
        Sign(button, $"{key}");
    }

    /// Shows on the corner of a button which key of the keyboard presses it. Only visible in wide windows.
    void Sign(ISceneElement parent, string key)
    {
        var iconGraphic = parent.Plate(key).TopLeft(x: -7, y: -9);
        iconGraphic.Object.Name = "Key";
        signs.Add(iconGraphic.Object);
    }

    /// True if the key was pressed. The key press is then used up, and an open tooltip is closed.
    bool Take(Key key)
    {
        if (!keyboard.Take(key)) return false;
        if (screens.TopScreen is InfoTooltipView tooltip) tooltip.CloseIfShowing();
        return true;
    }

    void Press(Button button)
    {
        var clickReceiver = board.tutorialHandContainer.ClickReceiverFor(button);
        if (touchDispatcher.CanClick(clickReceiver)) clickReceiver.Press();
    }

    /// Selects an ability. If it needs no target, the selected tile is cleared, so that the next Enter uses it.
    void Choose(AbilitySelectionItem item)
    {
        Press(item.activateAbilityButton.IsOn ? item.activateAbilityButton : item.button);
        if (item.activateAbilityButton.IsOn) board.ground.KeyboardCursorTile = null;
    }

    void ChooseNext(int step)
    {
        if (uiState.HighlightPerTile.Count == 0 || !touchDispatcher.CanClick(Hud.inputListener) || SelectableHeroes is not { Length: > 0 } heroes) return;
        var now = Array.IndexOf(heroes, battle.BattleState.ActingCharacter);
        var next = Array.Find(heroes, hero => PlaceOf(hero) == board.TileOfHand)
            ?? heroes[now < 0 ? step < 0 ? ^1 : 0 : (now + step + heroes.Length) % heroes.Length];
        board.ground.KeyboardCursorTile = null;
        if (next != battle.BattleState.ActingCharacter) _ = Run(token => Choose(PlaceOf(next), token));
    }

    /// Selects the hero on this tile when the player uses the keyboard. If an ability is selected that could target the hero, the acting hero is deselected
    /// first.
    async Task Choose(GridPosition place, CancellationToken token)
    {
        if (!IsOffered())
        {
            Hud.inputListener.ClickTile(besideTheMap);
            if (!await Loop.Until(IsOffered, UntilAsked, token)) return;
        }
        Hud.inputListener.ClickTile(place);

        bool IsOffered() => uiState.GetHighlightForPosition(place) is SelectActingCharacter or SwitchActingCharacter;
    }

    /// Moves the tile selection by this number of columns and rows. Starts at the selected tile, otherwise at the acting hero or the first one who can act.
    void Point(int x, int y)
    {
        var bounds = battle.BattleMapManager.MapBounds;
        if (!touchDispatcher.CanClick(Hud.inputListener)) return;
        if (board.ground.KeyboardCursorTile is not { } from || !bounds.Contains(from))
        {
            if ((battle.BattleState.ActingCharacter ?? SelectableHeroes.FirstOrDefault()) is not { } hero) return;
            from = PlaceOf(hero);
        }
        board.ground.KeyboardCursorTile = new(Math.Clamp(from.X + x, bounds.xMin, bounds.xMax - 1), Math.Clamp(from.Y + y, bounds.yMin, bounds.yMax - 1));
    }

    /// Handles the Enter key in a battle: clicks the tile or ability at which the tutorial hand points, otherwise the selected tile or an ability that needs
    /// no target. False if there was nothing to click.
    bool HandleEnter()
    {
        if (board.TileOfHand is { } shown) return Tap(shown);
        if (board.tutorialHandContainer.Target is AbilitySelectionItem lit && touchDispatcher.CanClick(lit.button))
        {
            if (keyboard.IsMeantFor(lit)) Choose(lit);
            return true;
        }
        var isAiming = board.ground.KeyboardCursorTile is { } tile && (battle.BattleState.ActingCharacter is not { } hero || PlaceOf(hero) != tile);
        if (isAiming || Array.Find(Abilities.abilityItems, item => item.activateAbilityButton.IsOn)?.activateAbilityButton is not { } use
            || !touchDispatcher.CanClick(use)) return board.ground.KeyboardCursorTile is { } pointed && Tap(pointed);
        if (keyboard.IsMeantFor(use)) use.Press();
        return true;
    }

    bool Tap(GridPosition tile)
    {
        if (!touchDispatcher.CanClick(Hud.inputListener)) return false;
        if (keyboard.IsMeantFor(Hud.inputListener)) Hud.inputListener.ClickTile(tile);
        return true;
    }

    GridPosition PlaceOf(ICharacter hero) => battle.BattleMapManager.GetCharacterPositions(hero).Origin;
}
