/*
 * Adds small reward displays to a parent element through extension methods. Each method builds the
 * child elements, hands them to a component through its required properties and returns that
 * component, whose own methods fill in the content later. Texts therefore start empty and some
 * pictures start with a callback that draws nothing.
 */
using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Typography;
using Game.Art;
using Game.Characters;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Widgets.Hints;

namespace Game.Spare;

/// Creates small displays that several screens use, such as an animated reward.
public static class DisplayElements
{
    extension(ISceneElement parent)
    {
        public FloatingReward FloatingReward(float size)
        {
            var place = parent.Child("FloatingReward").Center(size, size);
            // The initializer runs before the outer Add, so both images and the animator exist
            // when the component is added. "Last" is created before "Reward".
            return place.Add(new FloatingReward
            {
                rewardImage2 = place.Paint("Last", (_, _) => { }).Fill(),
                rewardImage = place.Paint("Reward", (_, _) => { }).Fill(),
                animator = place.Add(new Animator { IsUnscaled = true }),
            });
        }

        /// A row of small pictures of rewards.
        public ThumbnailArray Thumbnails()
        {
            var row = parent.Row(spacing: 12).Object;
            // Passes the Thumbnail method below as the factory for the row's cells.
            return row.Add(new ThumbnailArray(new(new(Thumbnail), row, poolSize: 8)));
        }

        /// Adds an icon with a short text about a reward. Hidden while the text is empty.
        public SimpleTextualRewardsDisplayView TextualReward(string icon)
        {
            var row = parent.Child("TextualReward").Center(300, 44);
            // The icon serves both as the first picture and as the default. The text is inset by
            // 25 on both sides and moved by 25, so it covers 50 to 300 and clears the icon, which
            // is 40 wide.
            return row.Add(new SimpleTextualRewardsDisplayView
            {
                image = row.Icon(icon, 40).Left(40, 40),
                text = row.Text("", TextStyles.Body(23)).Aligned(Align.Start).AutoSize(18).Fill(sides: 25, ends: 0).Move(x: 25),
                defaultSprite = new IconPicture(icon),
            });
        }

        /// A panel that shows by how much the storage limit of a resource increases.
        public ResourceCapBonus ResourceCapBonus()
        {
            var plate = parent.ListRow(height: 100).Center(420, 100);
            // Sits level with the two amounts, in the gap between the first, which ends at 230,
            // and the second, which starts at 300.
            plate.Icon("arrow", 27).Mirrored().Move(x: 60, y: -18);
            return plate.Object.Add(new ResourceCapBonus
            {
                titleText = plate.Text("", TextStyles.Quiet(23)).Aligned(Align.Start).Left(300, 34, x: 100, y: 22),
                resourceImage = plate.Paint("Resource", (_, _) => { }).Left(70, 70, x: 14),
                startAmountText = plate.Text("", TextStyles.Strong(31)).Aligned(Align.Start).Left(130, 40, x: 100, y: -18),
                endAmountText = plate.Text("", TextStyles.Strong(31) with { Color = Palette.Better }).Aligned(Align.Start).Left(130, 40, x: 300, y: -18),
            });
        }
    }

    static Thumbnail Thumbnail(SceneObject root)
    {
        // Common is just the starting rarity. The background's 96 and the description's 30 fit
        // into the height of 130.
        var background = root.Center(110, 130).Paint(new RewardCellBackground(Palette.Rarity(ObjectRarity.Common))).Top(96, 96);
        return root.Add(new Thumbnail
        {
            image = background.Icon("gift", 66),
            completedImage = background.Paint(new CheckmarkBadge()).TopRight(36, 36, x: 5, y: -7),
            description = root.Text("", TextStyles.Bright(22)).AutoSize(16).DockBottom(30),
            tooltipHandler = background.Touchable(new TooltipHandler { localPositionX = 0, localPositionY = 52 }),
            tintedColor = RgbColor.Ink,
        });
    }
}
