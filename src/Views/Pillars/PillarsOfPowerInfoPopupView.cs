/*
 * Shows a popup with two tabs, one with an explanation and one with a price list of the upgrade
 * levels. Build creates both contents in the same sheet, with the list hidden. OnCreate fills the
 * list from the configuration, and from then on ShowTab decides which of the two is visible.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Kit;
using Game.Rewards.Items;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.StaticData;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Wiring;

namespace Game.Pillars;

/// Explains the pillars of power, which improve the stats of all heroes of a class, and the cost of each level.
public sealed class PillarsOfPowerInfoPopupView : ModalPopup, IUIControllerViewVoidPayload
{
    public const string SceneName = "PillarsOfPowerInfoScene";
    const float Inner = 540, RowHeight = 54;

    [Inject] readonly PillarsOfPowerConfigObject configuration = null!;

    public required Tabs tabs { get; init; }
    public required SceneObject infoText { get; init; }
    public required SceneObject levelsContainer { get; init; }

    [SceneBuilder(SceneName)]
    public static PillarsOfPowerInfoPopupView Build(SceneObject root)
    {
        var backdrop = root.BlurBehind();
        var (sheet, tabs) = root.Sheet("Pillars.Tab.Info", "Pillars.Tab.Levels");
        sheet.Center(620, 690).Pops();
        return root.Add(new PillarsOfPowerInfoPopupView
        {
            background = backdrop.Touchable(),
            tabs = tabs,
            infoText = sheet.Text("Pillars.Info", TextStyles.Body(29)).Wrapped().AutoSize(20).Fill(sides: 44, ends: 50).Object,
            levelsContainer = sheet.Column(spacing: 5).Top(Inner, 0, y: 46).Hidden().Object,
            closeButton = sheet.CloseButton(),
        });
    }

    /// <summary>
    /// The rows come from configuration and not from the player's progress, so they are made once
    /// here; making them in OnEnable would add them again at each opening.
    /// </summary>
    protected override void OnCreate()
    {
        tabs.Changed += ShowTab;
        // The last entry is the highest level and has no further upgrade to pay for. The entry at
        // index 0 holds the cost of leaving level 0, so its row is labelled with level 1.
        foreach (var (level, step) in configuration.Levels.SkipLast(1).Index())
        {
            var row = levelsContainer.ListRow(RowHeight).Top(Inner, RowHeight);
            row.Text($"{GameConsts.GeneralStrings.LevelShort} {level + 1}", TextStyles.Strong(26)).Aligned(Align.Start).Left(200, 40, x: 24);
            // Needs item data for the medal type of the step; a missing entry would throw here.
            row.Icon(DataLoader.GetAnyInventoryItemData(PurchaseableItemTypes.PillarsCurrency,
                ConsumableItemSystem.PillarsCurrencyTypeToItemId(step.currencyType))!.iconRef, 42).Right(42, 42, x: -24);
            row.Text(step.costToUpgrade.ToGameString(), TextStyles.Strong(26)).Aligned(Align.End).Right(160, 40, x: -76);
        }
    }

    /// <summary>
    /// Goes back to the explanation at each opening, whichever tab was chosen last.
    /// </summary>
    protected override void OnEnable() => tabs.Chosen = 0;

    void ShowTab(int tab)
    {
        infoText.SetActive(tab == 0);
        levelsContainer.SetActive(tab == 1);
    }
}
