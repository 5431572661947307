using Game.Battles.Atomics;
using Game.Battles.Flow;
using Game.Battles.Hud;
using Game.Battles.Map;
using Game.Battles.States;
using Game.Battles.Visuals;
using Game.Characters;
using Game.Characters.Abilities;
using Infrastructure.Waiting;

namespace Game.Battles.Control;

/// Lets the player fight by hand: shows what can be done, and waits until the taps have made an action. The player either has
/// chosen a character, or inspects a tile, or neither.
public partial class ManualBattlePlayerActionManager(
    BattleEngineUtils battle, IBattleUI battleUI, BattleUIState uiState, IBattleUserInputListener inputListener, IBattlePlayerActionManager automated)
    : IBattlePlayerActionManager, IDisposable
{
    readonly CommonBattleActionUtils actions = new(battle);
    (ICharacter Character, CharacterAbility Ability)? remembered;

    BattleMapTileData? infoTile;
    bool isActive;

    public bool IsAutomated => false;
    public virtual bool HasRemainingScriptedActions => false;

    protected virtual bool IsBottomBarAllowed => true;

    /// True while the player can choose. At other times no panel may open, since nothing would close it.
    protected bool IsAsking { get; private set; }

    protected BattleInfo Info => battle.BattleInfo;
    protected IBattleState State => battle.BattleState;
    protected IBattleMapManager Map => battle.BattleMapManager;
    protected IBattleMapVisuals Visuals => battle.BattleMapVisuals;
    protected IBattleUI BattleUI => battleUI;
    protected BattleUIState UIState => uiState;
    ICharacter? InspectedCharacter => infoTile == null ? null : Map.GetCharacterOnTile(infoTile.Position);

    public virtual void SetActive(bool active)
    {
        if (active == isActive) return;
        isActive = active;
        if (active) Listen();
        else StopListening();
    }

    public virtual void Dispose() => SetActive(false);

    public void OnTurnEnded() => remembered = null;

    public async ValueTask<BattlePlayerAbilityInput> GetPlayerAction(CancellationToken cancellationToken)
    {
        ShowWhoCanAct();
        SelectAbilityAutomatically();
        while (true)
        {
            var (wish, input) = await Ask(cancellationToken);
            if (wish == ResultType.AutoBattleActivated) return await automated.GetPlayerAction(cancellationToken);
            if (input == null) continue;
            if (State.ActingCharacter is { } actor && uiState.SelectedAbility is { } ability) remembered = (actor, ability);
            return input;
        }
    }

    /// Shows the choices, and takes them away again after one tap.
    async ValueTask<(ResultType Wish, BattlePlayerAbilityInput? Input)> Ask(CancellationToken cancellationToken)
    {
        if (State.ActingCharacter is { } actor && !HasAvailableActions(actor)) State.ActingCharacter = null;
        var keepsPanels = false;
        try
        {
            IsAsking = true;
            ShowPanels();
            PopulateHighlights();
            DrawHighlights();
            DrawPredictions();
            var result = await WaitForPlayer(cancellationToken);
            var input = Handle(result);
            keepsPanels = input == null && State.ActingCharacter != null && result.Type != ResultType.AutoBattleActivated;
            return (result.Type, input);
        }
        finally
        {
            IsAsking = false;
            if (!keepsPanels) battleUI.HideDynamicHudElements(shouldHideCharacterInfo: InspectedCharacter is not { } inspected || !HasInfoPanel(inspected));
            ClearHighlightsAndPredictions();
        }
    }

    /// Taps from before the question don't count. A team that can do nothing isn't asked.
    async ValueTask<PlayerActionResult> WaitForPlayer(CancellationToken cancellationToken)
    {
        if (infoTile == null && !State.ActingTeamTurnCharacters.Exists(HasAvailableActions))
        {
            State.ActingCharacter ??= State.ActingTeamTurnCharacters.FirstOrDefault();
            return new(ResultType.Skip);
        }
        playerActionResult = null;
        await FrameScheduler.Current.Until(() => playerActionResult != null, cancellationToken);
        return playerActionResult!.Value;
    }

    bool HasAvailableActions(ICharacter character) =>
        character.IsAlive && actions.AvailabilityStatePerCharacter.TryGetValue(character, out var state) && state == CharacterAvailabilityState.CanAct;

    /// After a walk, the ability that was chosen before it is chosen again, if it is available; else the first useful one.
    void SelectAbilityAutomatically()
    {
        uiState.SelectedAbility = null;
        if (State.ActingCharacter is not { IsAlive: true } actor) return;
        if (remembered?.Character != actor || !actor.ContextData.IsAbilityAvailable(remembered.Value.Ability))
        {
            if (actions.GetActionableAbilities(actor) is not [var first, ..]) return;
            remembered = (actor, first.Ability);
        }
        uiState.SelectedAbility = remembered.Value.Ability;
    }
}
