/*
 * Controls the action button of an altar and the panel that chooses food for dragons
 * automatically. Build creates the parts, OnCreate connects their events, and Show adapts them to
 * an altar, which it remembers for those events. In the panel, opening it and changing the amount
 * both lead to Fill, which lets the altar select food and writes the result back into the picker.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Game.GetMore;
using Game.Kit;
using Game.Screens.Routing;
using Game.Widgets.FloatingLabels;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Altars;

/// The altar's action button with its price. For dragons there is also "Auto", which selects the food for a chosen level.
public sealed class AltarActionView : Component, IDismissibleOverlay
{
    [Inject] readonly IQuickLabelPopper labels = null!;

    /// <summary>
    /// The same altar as shown if it levels up dragons, otherwise null, which makes Fill do
    /// nothing.
    /// </summary>
    DragonLevelUpAltarViewModel? feeding;
    BaseAltarViewModel? shown;

    public required ActionButton ctaButton { get; init; }
    public required ActionButton autoButton { get; init; }
    public required SceneObject autoContainer { get; init; }
    public required AmountPicker autoAmountPicker { get; init; }
    public required Button autoCloseButton { get; init; }

    public static AltarActionView Build(ISceneElement sheet, float pickerTop)
    {
        var row = sheet.Row(spacing: 12).Bottom(640, 100, y: 30);
        var panel = sheet.DarkPanel().BlockTouches().Top(646, 80, y: pickerTop - 6).Hidden();
        panel.Text("General.Level", TextStyles.Bright(25)).AutoSize(16).Left(124, 60, x: 12);
        var view = row.Object.Add(new AltarActionView
        {
            autoButton = row.ActionButton("PreBattle.Auto", Palette.Slate, textSize: 28, icon: "auto").Center(190, 100).Hidden(),
            ctaButton = row.ActionButton("", Palette.Green, textSize: 36).Irreversible().Center(430, 100).Grows().Hidden(),
            autoContainer = panel.Object,
            autoAmountPicker = AmountPicker.Build(panel).Left(x: 142),
            autoCloseButton = panel.IconButton("close", Palette.Red, iconSize: 30).Right(60, 60, x: -12),
        });
        (view.ctaButton.Object.Name, view.autoButton.Object.Name) = ("Offer", "Auto");
        return view;
    }

    public void Show(BaseAltarViewModel altar)
    {
        (shown, feeding) = (altar, altar as DragonLevelUpAltarViewModel);
        autoButton.Object.SetActive(feeding is { ShouldShowAutoButton: true });
        // Without a character to upgrade there is nothing to offer, and an experience altar also
        // needs at least one sacrifice. The altar is already remembered at this point, so the
        // events refer to it even if the button stays hidden.
        if (!ctaButton.Object.SetActiveState(altar is { TargetCharacter: not null } and not ExperienceAltarViewModel { SacrificesCount: 0 })) return;
        ctaButton.Interactable = altar.ShouldCtaBeInteractable;
        // Sacrifices that give experience but no full level get the text "Altars.AddXp" instead of
        // the altar's usual one.
        ctaButton.Text = altar is ExperienceAltarViewModel { SacrificesCount: > 0, AdditionalLevels: 0 } ? "Altars.AddXp".Translate() : altar.Type.ButtonText();
        // A cost of null or 0 shows no gold price. Only a rank-up altar then says in brackets that
        // it is free.
        if (altar.GoldCost is > 0 and var gold) ctaButton.ShowPrice("gold", gold.ToGameString(), altar.DoesPlayerHaveEnoughGold);
        else ctaButton.ShowPrice(null, altar is RankUpAltarViewModel ? $"({GameConsts.GeneralStrings.FreeUpper})" : null);
    }

    public void AskForGold(MapScreensManager router, int needed)
    {
        var more = new GenericGetMoreRequestedSignal(GetMoreType.Gold, isInsufficientFunds: true, needed);
        // The label on the button is the fallback for when the router does not open the screen for
        // getting more gold.
        if (!router.TryOpen(more)) labels.PopQuickLabel(ctaButton, "Altars.NotEnoughGold".Translate(), playSound: true);
    }

    public void HideAutoPanel() => autoContainer.SetActive(false);

    public bool TryClose()
    {
        // Read before hiding, so that the caller learns whether there was anything to close.
        var wasOpen = autoContainer.ActiveSelf;
        HideAutoPanel();
        return wasOpen;
    }

    protected override void OnCreate()
    {
        // A click on the disabled button explains what is still missing. This relies on Show
        // having run, because the text comes from the altar shown.
        ctaButton.DisabledClicked += () => labels.PopQuickLabel(ctaButton, shown!.StepGuideText, playSound: true);
        autoCloseButton.Clicked += HideAutoPanel;
        autoAmountPicker.ViewModel.OnAmountChanged += () => Fill(autoAmountPicker.ViewModel.Amount);
        autoButton.Clicked += () =>
        {
            autoContainer.SetActive(true);
            // The panel starts at the lowest level that can be chosen, so opening it already
            // selects food.
            Fill(feeding?.AutoMinLevel ?? 0);
        };
    }

    /// Selects the food that raises the dragon to this level, and sets the picker to the level that is actually reached.
    void Fill(int level)
    {
        // Arguments are evaluated from left to right, so both limits are read before AutoFill
        // changes the selection. If 12 is asked for but the food is enough only for 11, AutoFill
        // returns 11 and the picker starts there.
        if (feeding is { } altar) autoAmountPicker.ViewModel.Setup(jumpSize: 1, altar.AutoMaxLevel, altar.AutoMinLevel, startingAmount: altar.AutoFill(level));
    }
}
