/*
 * Lays out the dialog for starting a job and hands its parts to a WorkshopStartDialogView, which
 * fills them on opening. The requirements stand at the top, the possible results below them and
 * the two start buttons at the bottom.
 */
using Engine;
using Engine.Building;
using Game.Bars;
using Game.Currencies;
using Game.Kit;
using Game.Rewards;
using Game.Rewards.Probabilities;
using Game.Shop;

namespace Game.Workshops.Jobs;

public static class WorkshopStartScene
{
    public const string Name = "WorkshopStartScene";
    /// <summary>
    /// Also used by the dialog's ShowNeeds for the requirement rows, so that they match the column
    /// built here.
    /// </summary>
    internal const float Width = 590;
    const float NeedsTop = 84, YieldTop = 316;

    [SceneBuilder(Name)]
    public static WorkshopStartDialogView Build(SceneObject root)
    {
        var backdrop = root.BlurBehind();
        root.CurrencyPanel([TopPanelCurrency.WoodCurrency, TopPanelCurrency.IronCurrency, TopPanelCurrency.Gold]);
        var dialog = root.Dialog("", width: 660, height: 920, out var title).Move(y: -34);
        var gear = dialog.SunkField().Top(Width, 400, y: YieldTop);
        var info = dialog.IconButton("info", Palette.Blue, iconSize: 38).TopLeft(62, 62, x: -6, y: -10);
        info.Object.Name = "Odds";
        // Takes the same place as gear. They don't collide because the view switches gear off for
        // summons and leaves this list empty for gear.
        var odds = dialog.Viewport().Top(Width, 400, y: YieldTop).Column(spacing: 0).Scrolls();
        var skip = dialog.ActionButton("", PurchaseCurrency.Diamonds.ButtonColor(), textSize: 34, icon: "diamond").BottomLeft(210, 104, x: 35, y: 34);
        skip.Object.Name = "AtOnce";
        // The two buttons take 210 + 364 of the width of 660; with 35 at either edge, 16 remains
        // between them.
        var start = dialog.CappedButton("00:00:00", "", Palette.Yellow, textSize: 36).AsDefault().BottomRight(364, 124, x: -35, y: 34);
        start.Object.Name = "StartJob";
        start.Label.AutoSize(22);
        // One pooled cell is enough, as OnEnable creates at most one after deleting the old.
        return root.Add(new WorkshopStartDialogView(new(new(ChanceStatsCellBuilder.ChanceStatsCell), odds.Object, poolSize: 1))
        {
            background = backdrop.Touchable(),
            title = title,
            closeButton = dialog.CloseButton(),
            infoButton = info,
            needs = dialog.Column(spacing: 6).Top(Width, 0, y: NeedsTop).Object,
            gear = gear.Object,
            numberOfArtifactsText = gear.Text("", TextStyles.Strong(32)).Top(Width - 40, 44, y: 10),
            rewardsPanel = gear.RewardsPanel(cellSize: 100, spacing: 14).FullHeight(Width - 24, top: 56, bottom: 10),
            skipButton = skip,
            startButton = start,
        });
    }
}
