using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Drawing;
using Engine.Layout;
using Engine.Typography;
using Game.Kit;
using Game.Rewards.Looks;
using Game.Widgets.Lists;

namespace Game.Rewards;

/// Creates reward cells and panels.
public static class RewardElements
{
    extension(IReadOnlyList<RewardCell> cells)
    {
        /// Shows each reward in one of the cells. Remaining cells are hidden.
        public void Show(IReadOnlyList<PlayerReward> rewards, bool areCollected = false)
        {
            foreach (var (index, cell) in cells.Index())
                if (index < rewards.Count) cell.LoadReward(rewards[index], new() { shouldShowCollectedOverlay = areCollected });
                else cell.ClearReward();
        }
    }

    extension(ISceneElement parent)
    {
        public RewardCell RewardCell(PlayerReward reward, float size = 115, RewardCellOptions? options = null)
        {
            var cell = parent.EmptyRewardCell(size);
            cell.LoadReward(reward, options);
            return cell;
        }

        /// Creates a cell that is hidden until a reward is loaded.
        public RewardCell EmptyRewardCell(float size = 115, RewardCellDesign kind = RewardCellDesign.OnePiece)
        {
            var root = new SceneObject("RewardCell").Center(size, size).Hidden();
            var (face, animator) = (new RewardCellVisuals(root, size), root.Add(new Animator { IsUnscaled = true }));
            var cell = root.Add(kind == RewardCellDesign.OnePiece
                ? new RewardCell { Face = face, animator = animator } : new NewRewardCell { Face = face, animator = animator });
            cell.AnimationDuration = Rewards.RewardsPanel.REWARD_CELL_ANIMATION_DURATION_DEFAULT;
            cell.CompleteAnimation();
            TeachToEnter(animator, cell);
            parent.Object.Add(root);
            return cell;
        }

        /// Creates a panel of reward cells, which can be scrolled vertically, or horizontally with isSideways. A single row must be 36 higher than its cells.
        public RewardsPanel RewardsPanel(float cellSize = 115, bool isSideways = false, float spacing = 16, RewardCellDesign kind = RewardCellDesign.OnePiece)
        {
            var view = parent.Viewport();
            var shelf = view.Child("Cells").TopLeft().Add(
                new ScrollableCellGrid { cellSize = cellSize, spacing = spacing, IsHorizontal = isSideways, IsVertical = !isSideways, IsTouchTarget = true });
            return view.Object.Add(new RewardsPanel { cellGrid = shelf, rewardCellKind = kind });
        }

        /// A row of small rewards with a height of 84, aligned to the left.
        public SimpleRewardsDisplayView SimpleRewards()
        {
            var row = parent.Child("SimpleRewards").Add(new Row { Spacing = 8, Align = Align.Start }).Object;
            return row.Add(new SimpleRewardsDisplayView(new(new(SimpleCell), row, poolSize: 3)));
        }

        public ExperienceSlider ExperienceSlider(float textSize = 20, bool hasText = true)
        {
            var bar = parent.ProgressBar(BarColor.Experience, part: 0, textSize: textSize);
            bar.Label.AutoSize(textSize * .6f).Object.SetActive(hasText);
            return bar.Object.Add(new ExperienceSlider { slider = bar });
        }
    }

    /// Defines the animations with which a reward cell appears. Premium rewards shake first and burst in time with their sound.
    static void TeachToEnter(Animator animator, RewardCell cell)
    {
        var body = cell.Face.Body;
        animator.State("Rest", new Clip(.01f))
            .State("Enter", new Clip(.3f).Track(Grow, (0, .6f), (.18f, 1.1f), (.3f, 1)))
            .State("Premium", new Clip(.9f)
                .Track(Grow, (0, .5f), (.38f, .7f), (.5f, 1.4f), (.9f, 1))
                .Track(angle => body.Rotation = angle, (0, 0), (.1f, 7), (.2f, -7), (.3f, 7), (.4f, 0))
                .Call(.4f, cell.PlayPremiumRewardVfx))
            .State("Celebrate", new Clip(.5f).Track(Grow, (0, 1), (.2f, 1.25f), (.5f, 1)).Call(.1f, cell.PlayPremiumRewardVfx))
            .On(AnimatedListItem.ENTER, "Enter").On(AnimatedListItem.ENTER_PREMIUM, "Premium").On(AnimatedListItem.CELEBRATE, "Celebrate");

        void Grow(float size) => body.Scale = new(size);
    }

    static SimpleRewardCell SimpleCell(SceneObject root)
    {
        var image = root.Center(70, 84).Child("Picture").Add(new SpriteGraphic()).Top(60, 60);
        return root.Add(new SimpleRewardCell
        {
            rewardImage = image,
            rangeText = root.Text("", TextStyles.Bright(20)).AutoSize(14).DockBottom(26),
            button = image.Clickable(),
        });
    }
}
