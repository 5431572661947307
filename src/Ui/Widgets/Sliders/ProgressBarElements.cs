using Engine;
using Engine.Building;
using Game.Kit;
using Game.Widgets.Pictures;

namespace Game.Widgets.Sliders;

/// Creates animated progress bars.
public static class ProgressBarElements
{
    const int MinPercent = 5;

    extension(ISceneElement parent)
    {
        /// A progress bar that is controlled by a view model.
        public GenericAnimatedSliderView AnimatedBar(BarColor color, float textSize = 20)
        {
            var bar = parent.ProgressBar(color, part: 0, textSize: textSize);
            return bar.Object.Add(new GenericAnimatedSliderView { slider = bar, minPercentAllowed = MinPercent });
        }

        /// A bar for a character's shards with a height of 30. It has no button for getting more shards, so it can be used in cells.
        public CharacterShardSliderView ShardBar(float width) => parent.ShardSlider(width, 30, textSize: 19, canAskForMore: false);

        public CharacterShardSliderView ShardSlider(float width, float height, float textSize, bool canAskForMore)
        {
            var area = parent.Child("ShardSlider").Center(width, height);
            var bar = area.AnimatedBar(BarColor.Magic, textSize).Left(width - (canAskForMore ? 38 : 22), height * .82f, x: 18);
            var view = area.Add(new CharacterShardSliderView
            {
                slider = bar,
                shardImage = area.Icon("shard", height + 8).Left(x: -4),
                assetSpriteHolder = area.Add(new AssetSpriteHolder()),
                mainButton = bar.slider.Clickable(),
                plusButton = area.IconButton("plus", Palette.Green, iconSize: 27).Right(44, 44),
            });
            view.plusButton.Object.SetActive(view.mainButton.Enabled = bar.slider.IsTouchTarget = canAskForMore);
            return view;
        }
    }
}
