/*
 * Builds progress bars under a placed element; ShardSlider gets its bar from AnimatedBar, then
 * wires it with an icon and two buttons into one view.
 */
using Engine;
using Engine.Building;
using Game.Kit;
using Game.Widgets.Pictures;

namespace Game.Widgets.Sliders;

/// Bars that move.
public static class SliderWords
{
    /// <summary>
    /// In percent: with 5, a lone first value of 1 out of 100 fills .05 of the bar instead of .01,
    /// if the view model allows it.
    /// </summary>
    const int LeastPercent = 5;

    extension(IPlaced at)
    {
        /// Shows what its view model tells.
        public GenericAnimatedSliderView AnimatedBar(BarColor color, float textSize = 20)
        {
            var bar = at.ProgressBar(color, part: 0, textSize: textSize);
            // Sits on the bar's own object, so Init's height multiplier scales the bar itself.
            return bar.Object.Add(new GenericAnimatedSliderView { slider = bar, minPercentAllowed = LeastPercent });
        }

        /// 300 wide and 44 high.
        public CharacterShardSliderView ShardSlider()
        {
            var area = at.Child("ShardSlider").Center(300, 44);
            // Spans 18 to 280 of 300, reaching under the plus button.
            var bar = area.AnimatedBar(BarColor.Magic, textSize: 23).Left(262, 36, x: 18);
            // The bar doubles as mainButton, so it must receive touches.
            bar.slider.IsTouchTarget = true;
            return area.Add(new CharacterShardSliderView
            {
                slider = bar,
                shardImage = area.Icon("shard", 52).Left(52, 52, x: -4),
                assetSpriteHolder = area.Add(new AssetSpriteHolder()),
                mainButton = bar.slider.Clickable(),
                plusButton = area.IconButton("plus", Palette.Green, iconSize: 27).Right(44, 44),
            });
        }
    }
}
