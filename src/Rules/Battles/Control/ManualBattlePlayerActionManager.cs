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

/// Lets the player choose actions: highlights the possible ones and waits for his clicks. At any time he has selected a character, or inspects a tile, or
/// neither.
public partial class ManualBattlePlayerActionManager(
    BattleEngineUtils battle, IBattleUI battleUI, BattleUIState uiState, IBattleUserInputListener inputListener, IBattlePlayerActionManager autoActionManager)
    : IBattlePlayerActionManager, IDisposable
{
    readonly CommonBattleActionUtils actions = new(battle);
    (ICharacter Character, CharacterAbility Ability)? remembered;

    BattleMapTileData? infoTile;
    bool isActive;

    public bool IsAutomated => false;
    public virtual bool HasRemainingScriptedActions => false;

    protected virtual bool IsBottomBarAllowed => true;

    /// True while the battle waits for the player to choose an action. At other times no panel may be opened, since it couldn't be closed.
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
            var (resultType, input) = await Ask(cancellationToken);
            if (resultType == ResultType.AutoBattleActivated) return await autoActionManager.GetPlayerAction(cancellationToken);
            if (input == null) continue;
            if (State.ActingCharacter is { } actor && uiState.SelectedAbility is { } ability) remembered = (actor, ability);
            return input;
        }
    }

    /// Highlights the possible actions and waits for one click of the player. Input is the action that he has chosen. It is null if the click started none,
    /// for example because it only selected a character.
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

    /// Waits for the player's choice. Ignores earlier clicks. Returns immediately if the team can't act.
    async ValueTask<PlayerActionResult> WaitForPlayer(CancellationToken cancellationToken)
    {
        if (infoTile == null && !State.ActingTeamTurnCharacters.Exists(HasAvailableActions))
        {
            State.ActingCharacter ??= State.ActingTeamTurnCharacters.FirstOrDefault();
            return new(ResultType.Skip);
        }
        playerActionResult = null;
        await FrameSchedulerProvider.Current.Until(() => playerActionResult != null, cancellationToken);
        return playerActionResult!.Value;
    }

    bool HasAvailableActions(ICharacter character) =>
        character.IsAlive && actions.AvailabilityStatePerCharacter.TryGetValue(character, out var state) && state == CharacterAvailabilityState.CanAct;

    /// Selects an ability of the acting character: the previously selected one if it is still available, otherwise the first one that he can use now.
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
