using Engine;
using Engine.Input;
using Game.Screens;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Battles.Hud;

/// Is there while the battle waits for the player: the abilities to choose from or a hint, and the button that ends the turn.
public sealed class BattleBottomContainer : Component
{
    IProjectContextSignalBus projectContextSignalBus = null!;

    public event Action? OnSkipTurnRequested;

    public required Button SkipButton { get; init; }
    public required SceneObject abilityActiveContainer { get; init; }
    public required SceneObject abilityInactiveContainer { get; init; }

    [Inject]
    public void Construct(IProjectContextSignalBus projectContextSignalBus) => this.projectContextSignalBus = projectContextSignalBus;

    public void UpdateState(bool isAbilityDisplayed)
    {
        abilityActiveContainer.SetActive(isAbilityDisplayed);
        abilityInactiveContainer.SetActive(!isAbilityDisplayed);
        if (!isAbilityDisplayed) projectContextSignalBus.TryFireEmpty<CloseAllTooltipsSignal>();
    }

    protected override void OnCreate() => SkipButton.Clicked += () => OnSkipTurnRequested?.Invoke();
    protected override void OnEnable() => UpdateState(isAbilityDisplayed: false);
}
