using Engine;
using Game.Kit;
using Game.Screens;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Battles.Hud;

/// The lower part of the battle panel while the player is acting: his abilities or a hint, and the button that ends the turn.
public sealed class BattleBottomContainer : Component
{
    [Inject] readonly IProjectContextSignalBus projectContextSignalBus = null!;

    public event Action? OnSkipTurnRequested;

    public required ActionButton SkipButton { get; init; }
    public required SceneObject skipHand { get; init; }
    public required SceneObject abilityActiveContainer { get; init; }
    public required SceneObject abilityInactiveContainer { get; init; }

    public void UpdateState(bool isAbilityDisplayed)
    {
        HighlightSkipButton(false);
        abilityActiveContainer.SetActive(isAbilityDisplayed);
        abilityInactiveContainer.SetActive(!isAbilityDisplayed);
        if (!isAbilityDisplayed) projectContextSignalBus.TryFireEmpty<CloseAllTooltipsSignal>();
    }

    /// Highlights the button that ends the turn, when there is nothing else to do.
    public void HighlightSkipButton(bool isHighlighted)
    {
        SkipButton.Color = isHighlighted ? Palette.Yellow : Palette.Blue;
        skipHand.SetActive(isHighlighted);
    }

    protected override void OnCreate() => SkipButton.Clicked += () => OnSkipTurnRequested?.Invoke();
    protected override void OnEnable() => UpdateState(isAbilityDisplayed: false);
}
