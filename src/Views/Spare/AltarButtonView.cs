/*
 * Provides the buttons that lead from a hero to an altar. The base class builds the button, and
 * each subclass supplies its text, colour, required unlock and the CanUpgrade rule. Init has to be
 * called for each hero shown, and sets two independent states: clickable if the altar is unlocked,
 * visible if the hero can be upgraded. AscendButtonView handles its own clicks by firing a signal,
 * while the other two leave that to subscribers of OnClicked.
 */
using Engine;
using Engine.Building;
using Game.Altars;
using Game.Art;
using Game.Campaign;
using Game.Characters;
using Game.Kit;
using Game.Widgets.Hints;
using Game.Wording;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Spare;

/// The base class for buttons that open an altar for a hero. Hidden if the hero can't be upgraded there. Explains locked altars.
public abstract class AltarButtonView : Component
{
    [Inject] readonly IUnlockConditionsManager unlocks = null!;

    readonly ActionButton button;
    readonly UnlockItemType altar;

    /// <summary>
    /// The component adds itself to the button's object, so Init hides the button itself. The click
    /// handlers read OnClicked and unlocks only when they run, so neither needs a value during
    /// construction.
    /// </summary>
    protected AltarButtonView(ISceneElement parent, string text, RgbColor rgbColor, UnlockItemType altar)
    {
        (button, this.altar) = (parent.ActionButton(text, rgbColor, textSize: 30).Center(200, 92), altar);
        var hint = button.Child("Hint").Top(0, 0).Add(new TooltipHandler());
        button.Clicked += () => OnClicked?.Invoke();
        button.DisabledClicked += () => hint.ShowTooltip(unlocks.LockedFeatureTooltipText(altar) ?? "");
        button.Object.Add(this);
    }

    public event Action? OnClicked;

    protected ICharacter? Character { get; private set; }

    public void Init(ICharacter character)
    {
        // Read only here, so an altar unlocked later needs another Init. A locked one stays
        // visible, because its disabled click shows the tooltip.
        button.Interactable = unlocks.IsUnlocked(altar);
        // Character is stored before the check, and also when the button gets hidden.
        Object.SetActive(CanUpgrade(Character = character));
    }

    protected abstract bool CanUpgrade(ICharacter character);
}

public sealed class LevelUpButtonView(ISceneElement parent) : AltarButtonView(parent, "HeroCard.LevelUp", Palette.Green, UnlockItemType.RankUpAltar)
{
    protected override bool CanUpgrade(ICharacter character) => !character.IsPlayerAbsoluteMaxLevel;
}

public sealed class RankupButtonView(ISceneElement parent) : AltarButtonView(parent, "HeroCard.RankUp", Palette.Green, UnlockItemType.RankUpAltar)
{
    /// <summary>
    /// A hero at MAX_RANK already hides the button.
    /// </summary>
    protected override bool CanUpgrade(ICharacter character) => character.Rank < GameConsts.Characters.MAX_RANK;
}

/// The button for ascending a hero, which opens the ascension altar.
public sealed class AscendButtonView(ISceneElement parent) : AltarButtonView(parent, "HeroCard.Ascend", Palette.Purple, UnlockItemType.AscensionAltar)
{
    [Inject] readonly IProjectContextSignalBus signals = null!;

    /// <summary>
    /// Both conditions must hold. The pattern also gives false if BaseData is null.
    /// </summary>
    protected override bool CanUpgrade(ICharacter character) => character is { HasMoreAscendLevels: true, BaseData.ShouldAllowAscension: true };

    /// <summary>
    /// Character is read at the click, so the signal carries the hero of the latest Init.
    /// </summary>
    protected override void OnCreate() => OnClicked += () => signals.TryFire(new AltarOpenSignal(AltarType.Ascend, Character));
}
