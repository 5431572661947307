/*
 * Lays out the reward list, the chest and the level-up view under the roots that CompletionScene
 * provides. Each method creates a poster page, places the decoration, the reward area and the
 * buttons on it, and returns the view component with its references set. Chest and LevelUp also
 * divide the page into parts with their own `up` distance and define a compact height, and those
 * numbers depend on each other. Contents that vary with the reward are left blank here and filled
 * by the views.
 */
using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Particles;
using Engine.Typography;
using Game.Art;
using Game.Bars;
using Game.Completion.Pieces;
using Game.Dragons;
using Game.Kit;
using Game.Kit.Surfaces;

namespace Game.Completion.Gifts;

/// Creates the views for rewards that aren't from a battle.
static class CollectRewardsViewBuilder
{
    /// <summary>
    /// The stars that fly out of an opened chest, 26 in one burst. Growth keeps their full size for
    /// the first .7 of their life and then shrinks them to nothing, so that they don't vanish
    /// abruptly.
    /// </summary>
    static readonly ParticleEmitterConfig treasure = new()
    {
        Burst = 26,
        Width = 160,
        Life = new(.7f, 1.3f),
        Speed = new(450, 950),
        Direction = new(140, 40),
        Gravity = 1100,
        Spin = new(-300, 300),
        Size = new(.5f, 1.1f),
        Growth = new((0, 1), (.7f, 1), (1, 0)),
    };

    public static CollectRewardsView RewardList(SceneObject root)
    {
        var page = root.Poster();
        page.Backdrop("star-burst", line: 640, at: 640);
        page.Confetti().Top(y: 520);
        var rewards = page.RewardArea(rows: 4.5f).Center(y: -20).Pops();
        page.Middle = rewards.Object;
        // Supplies both optional buttons. CollectRewardsView checks them for null, so another
        // layout can leave them out.
        return root.Add(new CollectRewardsView
        {
            titleAreaView = page.TitleArea().Top(y: 0),
            rewardAreaView = rewards,
            collectButton = page.CollectButton(),
            dragonShopButton = DragonShopToolbarButton.Build(page).TopLeft(x: 26, y: 110),
            doubleRewardButton = DoubleRewardButton.Build(page),
        });
    }

    /// <summary>
    /// Receives the currency panel because the view changes its state by itself as chests open and
    /// close, between the container's calls to LoadState.
    /// </summary>
    public static CollectChestRewardView Chest(SceneObject root, TopPanelController currencyPanel)
    {
        // Belongs to the root and not to the page, so that it fills the window. It has no picture
        // yet, like the stand below: ShowClosed paints both in the color of the chest's rarity.
        var rays = root.Child("Rays").Add(new SpriteGraphic()).FillWindow();
        var page = root.Poster();
        var (upper, middle, lower) = (page.Part(up: 110), page.Part(up: 155), page.Part(up: 180));
        var stand = middle.Child("Stand").Add(new SpriteGraphic()).Top(470, 150, y: 770);
        // A point without size at the chest's foot. The glow, the picture and the particles are
        // placed relative to it, so changing this y moves them together, but not the stand.
        var footer = middle.Child("ChestFoot").Top(0, 0, y: 895);
        var glow = footer.Paint(new Glow(0xFFF6C0, .95f)).Center(760, 760, y: 290).Hidden();
        // The emitter and the animator use unscaled time, as does the delay in
        // CollectChestRewardView.Open, so that lid, stars and buttons stay in step when game time
        // is slowed or stopped. The emitter doesn't play when enabled, because Burst starts it.
        var chest = footer.Add(new ChestOpeningView
        {
            glow = glow.Object,
            chestImage = footer.Child("ChestImage").Add(new SpriteGraphic()).Bottom(440, 440),
            burst = footer.Child("Treasure").Move(y: 230).Add(
                new Emitter(treasure) { Picture = new IconPicture("star"), PictureSize = new(56), IsUnscaled = true, PlaysOnEnable = false }),
            animator = footer.Add(new Animator { IsUnscaled = true }),
        });
        // Fills the page, so that a tap anywhere on it opens the chest. The text is its child and
        // disappears with it.
        var tap = page.Child("TapToOpen").Add(new TouchArea()).Fill();
        tap.Text("Completion.Chest.Tap", TextStyles.Title(52)).AutoSize(30).Top(660, 80, y: 1080).Pulses(least: .97f, most: 1.05f, seconds: 1.4f, pause: 0);
        var rewards = lower.RewardArea(rows: 2, page).Top(y: 990).Pops();
        // A function, so that the height follows the rewards present when it is called. `top` is
        // the area's y less the `up` of its part, 990 - 180 = 810, so the three numbers have to be
        // changed together.
        page.CompactHeight = () => ScaledPageLayout.HeightWith(rewards, top: 810, below: 192);

        return root.Add(new CollectChestRewardView
        {
            rays = rays,
            pedestal = stand,
            chest = chest,
            titleAreaView = upper.TitleArea().Top(y: -30),
            rewardAreaView = rewards,
            tapToOpenButton = tap.Touchable().PressedByEnter(),
            collectButton = page.CollectButton(),
            currencyPanel = currencyPanel,
        });
    }

    public static PlayerLevelUpView LevelUp(SceneObject root)
    {
        root.Paint(new Sunburst(0xF2883E, 0x8E4A9E, Middle: .36f)).FillWindow();
        var page = root.Poster();
        // The parts have different `up` distances, so the title, the shield with the news, and the
        // prizes don't move by the same amount.
        var (upper, middle, lower) = (page.Part(up: 78), page.Part(up: 144), page.Part(up: 170));
        page.Confetti().Top(y: 560);
        upper.BigTitle("Completion.LevelUp", size: 120, arch: 15).Top(660, 180, y: 150).Pops();
        middle.Paint(new Glow(0xFFF6B8, .9f)).Top(640, 640, y: 250);
        var shield = middle.Paint(new LevelShield()).Center(362, 400, y: 230).Pops();

        var news = middle.Column(spacing: 14).Top(640, 200, y: 800);
        // The caption is fixed here, while the number at the right end starts empty and is handed
        // to the view, as is the whole chip.
        var energy = news.Paint(new ChipBackground()).Center(640, 72);
        energy.Icon("energy", 56).Left(x: 18);
        energy.Text("Completion.LevelUp.Energy", TextStyles.Bright(27)).Aligned(Align.Start).AutoSize(18).Left(400, 50, x: 88);
        var features = news.Paint(new ChipBackground()).Center(640, 92);
        features.Icon("unlock", 60).Left(x: 16);

        var prizes = lower.RewardArea(rows: 1.4f, page).Top(y: 1060);
        // As for the chest, `top` is derived from the area's y and its part: 1060 - 170 = 890.
        page.CompactHeight = () => ScaledPageLayout.HeightWith(prizes, top: 890, below: 192);
        // A child of the reward area, so that it keeps its place at the corner when the area
        // moves.
        var info = prizes.IconButton("info", Palette.Blue, iconSize: 42).BottomRight(70, 70, x: 4, y: -26);
        info.Object.Name = "LevelPrizes";

        return root.Add(new PlayerLevelUpView
        {
            levelText = shield.Text("", TextStyles.Title(190)).AutoSize(90).Center(260, 260, y: 26),
            energyContainer = energy.Object,
            energyText = energy.Text("", TextStyles.Number(36) with { Color = BarColor.Ally.Light }).Aligned(Align.End).Right(90, 56, x: -22),
            featuresContainer = features.Object,
            featuresText = features.Text("", TextStyles.Bright(27)).Wrapped().AutoSize(18).Aligned(Align.Start).Left(530, 84, x: 88),
            rewardAreaView = prizes,
            collectButton = page.CollectButton(),
            rewardsInfoButton = info,
        });
    }
}
