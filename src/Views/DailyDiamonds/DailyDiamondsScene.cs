/*
 * Builds the diamond mine screen from two halves: the scene with the land and the miner, and the
 * cards for the mine, its upgrades and the packs. VerticalSplitLayout holds both halves, and its
 * Changed event calls Arrange, which places and scales the land, the miner and the cards for
 * narrow or wide windows. The contents of the cards are laid out once and don't depend on the
 * window. The finished parts go to DailyDiamondsScreenView.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Layout;
using Engine.Typography;
using Game.Art;
using Game.Avatars.Slots;
using Game.Bars;
using Game.Currencies;
using Game.Kit;
using Game.Shop;
using Game.Widgets.Badges;
using Game.Widgets.Timers;

namespace Game.DailyDiamonds;

public static class DailyDiamondsScene
{
    public const string Name = "DailyDiamondsScene";
    /// <summary>
    /// Height is the sum of the cards: 150 for the mine, 176 for the upgrades and 350 for the
    /// packs, with two gaps of 12, make 700. A change to one card must be carried over to the
    /// offsets of those below it.
    /// </summary>
    const float Width = 672, Height = 700, Foot = 16, CartZoom = 1f, LandHeight = 1600;

    /// The values for wide windows, in which the mine is enlarged and its ground is further down.
    const float NearZoom = 1.5f, NearDepth = 763, NearMiner = 1.25f;

    [SceneBuilder(Name)]
    public static DailyDiamondsScreenView Build(SceneObject root)
    {
        var (scene, lower) = (root.Child("Scene"), root.Child("Lower"));
        var land = scene.Child("Land").Add(new SpriteGraphic()).BlockTouches().FromEdgeToEdge();
        scene.TopShade();
        var back = root.BackButton();
        root.PageTitle("Kingdom.StructureDiamondMine").AutoSize(24);

        var miner = scene.Child("Miner");
        var feet = miner.Child("Feet").Bottom(0, 0, x: -24, y: 14);
        // The marks hang on the feet and not on the miner's object, so they grow with the
        // character when Arrange scales the feet.
        var sleep = feet.Child("Sleep").Center(0, 0).Hidden();
        sleep.Icon("sleep", 84).Bobs(height: 9, seconds: 3);

        var cards = lower.Child("Cards");
        var parts = new VerticalSplitLayout { Upper = scene, UpperReach = float.MaxValue, Lower = lower, Height = Height + Foot, SideBySideBottomShare = 0 };
        // Attached before the layout joins the root, so that a change raised at that moment also
        // reaches Arrange.
        parts.Changed += Arrange;
        root.Add(parts);
        var mine = cards.Card().Top(Width, 150);
        var cart = mine.Child("Cart").Left(110, 118, x: 12);
        var collect = mine.ActionButton("DailyDiamonds.Collect", Palette.Yellow, textSize: 30).Right(190, 88, x: -20);
        collect.Badges().ShowRewardNotification(true);
        var store = mine.Child("Store").Add(new Row { Spacing = 14, Align = Align.Start }).TopLeft(324, 48, x: 130, y: 62);
        var depth = cards.Card().Top(Width, 176, y: 162);
        // The two offers are 330 wide and leave a gap of 12 in the 672. The active pack fills the
        // same area, so it can't be visible together with them.
        var packs = cards.Child("Packs").Top(Width, 350, y: 350);
        // In the upgrade card, maxLevelContainer and upgradeButton also share one spot, so only
        // one of them should be active at a time.
        return root.Add(new DailyDiamondsScreenView
        {
            backButton = back,
            character = feet.Add(new LoadCharacterAvatar()),
            sleepingMarks = sleep,
            mineTitle = mine.Text("", TextStyles.Strong(28)).Aligned(Align.Start).AutoSize(16).TopLeft(322, 40, x: 130, y: 16),
            diamonds = store.Text("", TextStyles.Number(36)).Aligned(Align.Start),
            mineTimer = store.Countdown(),
            mineNotice = store.Text("", TextStyles.Quiet(24)).Aligned(Align.Start).AutoSize(16).Center(200, 44),
            collectButton = collect,
            mineLoad = cart.Child("Load").Add(new SpriteGraphic()).Top(70, 70, y: 2),
            mineImage = cart.Paint(new PropPicture("cart", CartZoom)).Bottom(110, 64, y: 4),
            levelComponent = GenericUpgradeComponentView.Build(depth, "DailyDiamonds.Level", "DailyDiamonds.Tooltip.Level.Content", "hammer", index: 0),
            capacityComponent = GenericUpgradeComponentView.Build(depth, "DailyDiamonds.Capacity",
                "DailyDiamonds.Tooltip.Capacity.Content", "diamond", index: 1),
            speedComponent = GenericUpgradeComponentView.Build(depth, "DailyDiamonds.Speed", "DailyDiamonds.Tooltip.Speed.Content", "clock", index: 2),
            maxLevelContainer = depth.Text("General.MaxLevel", TextStyles.Quiet(25)).Wrapped().AutoSize(16).Right(190, 96, x: -20).Object,
            upgradeButton = depth.ActionButton("", PurchaseCurrency.Diamonds.ButtonColor(), textSize: 27).Right(190, 96, x: -20),
            packOffers = [DailyDiamondsPackItem.Build(packs.Child("Basic").Left(330, 350)),
                DailyDiamondsPackItem.Build(packs.Child("Premium").Right(330, 350))],
            activePackItem = DailyDiamondsPackItem.Build(packs.Child("Active").Fill()),
            currencyPanel = root.CurrencyPanel(right: [TopPanelCurrency.Diamond]),
        });

        void Arrange(bool isWide)
        {
            var zoom = isWide ? NearZoom : 1;
            // In a wide window the land is 1.5 × 1600 = 2400 high and shifted by 763, otherwise
            // 1600 high and not shifted.
            land.DockBottom(zoom * LandHeight, y: isWide ? -NearDepth : 0).ShowBesideList(new("diamond-mine") { Zoom = isWide ? NearZoom : null });
            // The cards and their foot take up 716 in a narrow window, so the inset of 734 keeps
            // the miner 18 above them. In a wide window the cards are centred in their own half,
            // and a smaller inset is enough.
            miner.FullHeight(0, top: 100, bottom: isWide ? 236 : 734);
            feet.Scale = new(isWide ? NearMiner : 1);
            if (isWide) cards.Center(Width, Height);
            else cards.Bottom(Width, Height, y: Foot);
        }
    }
}
