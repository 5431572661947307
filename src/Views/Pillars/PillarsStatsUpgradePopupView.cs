/*
 * Offers the upgrade of one stone and takes the payment. UpdatePayload stores which stone is
 * meant, and Refresh then reads its level and computes two prices: one in the medal that the level
 * asks for, and one that may include more valuable medals. If the two differ, the dialog grows and
 * a second button offers the mixed price. Pay passes the chosen price to the manager, and the
 * popup closes on PillarUpgradedSignal.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Bars;
using Game.Characters;
using Game.GetMore;
using Game.Kit;
using Game.Rewards.Items;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Screens.Routing;
using Game.Screens.Tooltips;
using Game.StaticData.Colors;
using Game.Widgets.Prices;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Wiring;
using static Game.Widgets.Prices.CurrenciesConvertableButtonViewModel;
using static Game.Widgets.Prices.CurrenciesCostButton;

namespace Game.Pillars;

/// <summary>
/// The item id is the position of the stone in the configuration's list for the class, so
/// reordering that list changes which stone an id means.
/// </summary>
public readonly record struct PillarUpgradePopupPayload(CharacterClasses characterClass, int itemId);

/// Shows a stone of a pillar of power, which strengthens all heroes of a class, before and after its upgrade. If the player has too few medals for it, he can
/// pay with more valuable ones.
public sealed class PillarsStatsUpgradePopupView : ModalPopup, IUIControllerView<PillarUpgradePopupPayload>
{
    public const string SceneName = "PillarsStatsUpgradeScene";

    /// <summary>
    /// The lower height is for the dialog without the conversion text and its button, which sit at
    /// the bottom.
    /// </summary>
    const float Height = 480, HeightWithConversion = 620;

    [Inject] readonly PillarsOfPowerManager manager = null!;
    [Inject] readonly PillarsOfPowerConfigObject configuration = null!;
    [Inject] readonly CurrenciesConvertableButtonViewModel.Factory prices = null!;
    [Inject] readonly IColorsLibrary colors = null!;
    [Inject] readonly MapScreensManager router = null!;
    PillarUpgradePopupPayload stone;

    public required SceneObject dialog { get; init; }
    public required ArchedLabel topTitleText { get; init; }
    public required PowerPillarItemView currentItem { get; init; }
    public required PowerPillarItemView upgradedItem { get; init; }
    public required Label descriptionText { get; init; }
    public required CurrenciesCostButton baseButton { get; init; }
    public required Label conversionText { get; init; }
    public required CurrenciesCostButton conversionButton { get; init; }

    [SceneBuilder(SceneName)]
    public static PillarsStatsUpgradePopupView Build(SceneObject root)
    {
        root.CurrencyPanel(right: PillarsOfPowerScene.Medals);
        var backdrop = root.BlurBehind();
        var dialog = root.Dialog("", width: 620, height: HeightWithConversion, out var title);
        dialog.Icon("arrow", 56).Top(y: 116).Mirrored();
        return root.Add(new PillarsStatsUpgradePopupView
        {
            background = backdrop.Touchable(),
            dialog = dialog.Object,
            topTitleText = title,
            currentItem = PowerPillarItemView.Build(dialog.Child("Now")).Top(y: 92).Move(x: -140),
            upgradedItem = PowerPillarItemView.Build(dialog.Child("Then")).Top(y: 92).Move(x: 140),
            descriptionText = dialog.SunkField().Top(540, 104, y: 226).Text("", TextStyles.Strong(27)).Rich().Wrapped().AutoSize(17).Fill(sides: 18, ends: 10),
            baseButton = dialog.CurrenciesCostButton(Palette.Green, textSize: 36).Top(360, 96, y: 350),
            conversionText = dialog.Text("Pillars.Conversion", TextStyles.Quiet(23)).AutoSize(16).Top(540, 32, y: 454),
            conversionButton = dialog.CurrenciesCostButton(Palette.Green, textSize: 32).Top(480, 92, y: 492),
            closeButton = dialog.CloseButton(),
        });
    }

    /// <summary>
    /// Must run before OnEnable, whose refresh already reads the stone.
    /// </summary>
    public void UpdatePayload(PillarUpgradePopupPayload payload) => stone = payload;

    protected override void OnCreate()
    {
        currentItem.backgroundImage.IsTouchTarget = upgradedItem.backgroundImage.IsTouchTarget = false;    // these stones are only displayed
    }

    protected override void OnEnable()
    {
        // The player is kept in a local so that the handler is removed from the same object it was
        // added to. A local player must exist when the popup opens.
        var player = LocalPlayer!;
        ListenWhileOn<PillarUpgradedSignal>(CloseIfShowing);
        ListenWhileOn(() => player.onPlayerInventoryChanged += Refresh, () => player.onPlayerInventoryChanged -= Refresh);
        Refresh();
    }

    void Refresh()
    {
        var stat = configuration.GetStones(stone.characterClass)[stone.itemId];
        var level = manager.GetItemLevel(stone.characterClass, stone.itemId);
        // At the highest level there is no next level to show or price, so the content stays as it
        // was. This matters when the inventory changes after the last upgrade while the popup is
        // still listening.
        if (level >= configuration.MaxLevel) return;
        topTitleText.Text = "Pillars.UpgradeToLevel".Translate(("upgradeLevel", level + 1));
        currentItem.Show(stat, level, canUpgrade: false);
        upgradedItem.Show(stat, level + 1, canUpgrade: false);
        // The bonus is the one for the next level, the same figure that the upgraded stone shows,
        // and not the difference between the two levels.
        var bonus = $"+{configuration.GetBonus(stat, level + 1).GetValueAsRoundedPercentage()}".InPercent();
        descriptionText.Says(TooltipCardBuilder.OnParchment(colors, GameConsts.PillarsOfPower.GetDescriptionText(stat, stone.characterClass, bonus))).Rich();

        // Less valuable medals than the level asks for are left out, and the rest are sorted
        // upwards. If a level asks for the second of three types, the list holds the second and
        // the third. The first element must be the level's own medal, because the plain price is
        // made from it alone, so Worth needs an entry for each type that a level uses.
        CurrencyMeta[] medals = [.. from medal in configuration.Worth
                                    where medal.Key >= configuration.Levels[level].currencyType
                                    orderby medal.Key
                                    select new CurrencyMeta(PurchaseableItemTypes.PillarsCurrency,
                                        ConsumableItemSystem.PillarsCurrencyTypeToItemId(medal.Key), medal.Value)];
        var (own, mixed) = (Price(medals[..1], level), Price(medals, level));
        // Comparing the first item matters as well as the count: a price paid wholly in a more
        // valuable medal has a single part, too, yet is a conversion.
        var isMixed = mixed.Count > 1 || mixed[0].itemId != own[0].itemId;
        // While a conversion is offered, the plain price stays visible for comparison but can't be
        // clicked.
        Offer(baseButton, [own[0] with { shouldShowAmountNeededWhenUnavailable = false }], isAllowed: !isMixed);
        dialog.SizeDelta = dialog.SizeDelta with { Y = isMixed ? HeightWithConversion : Height };
        conversionText.Object.SetActive(isMixed);
        if (conversionButton.Object.SetActiveState(isMixed)) Offer(conversionButton, mixed, isAllowed: true);
    }

    /// <summary>
    /// The price is given in bronze as the common unit, and the worth in each CurrencyMeta lets it
    /// be split over several medal types.
    /// </summary>
    List<CurrencyButtonMeta> Price(CurrencyMeta[] medals, int level)
        => prices.Create(medals).CreateMetasForCurrenciesButton(configuration.GetPriceInBronze(level));

    /// <summary>
    /// Init comes before the check, because HasEnoughCurrencies has to judge the price just set.
    /// The click pays the very price that was displayed, as the callback captures it.
    /// </summary>
    void Offer(CurrenciesCostButton button, IReadOnlyList<CurrencyButtonMeta> price, bool isAllowed)
    {
        button.Init(price, () => Pay(price), () => router.Open(new GenericGetMoreRequestedSignal(GetMoreType.PillarsCurrency, isInsufficientFunds: true)));
        button.IsInteractable = isAllowed && button.HasEnoughCurrencies();
    }

    /// <summary>
    /// Turns the parts into amounts by medal type. Each type may occur once in a price, since
    /// ToDictionary throws on a duplicate key.
    /// </summary>
    void Pay(IReadOnlyList<CurrencyButtonMeta> price) =>
        manager.TryUpgrade(stone.characterClass, stone.itemId,
            price.ToDictionary(part => ConsumableItemSystem.PillarsCurrencyTypeFromItemId(part.itemId), part => part.amountNeeded));
}
