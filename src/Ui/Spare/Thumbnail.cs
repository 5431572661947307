/*
 * Fills the picture, text, check mark and tooltip of one reward from a ThumbnailData. Init sets
 * each of them on every successful call, so a thumbnail can be filled again with other data.
 */
using Engine;
using Engine.Drawing;
using Engine.Typography;
using Game.Rewards;
using Game.Widgets.Hints;
using Game.Widgets.Pictures;
using Infrastructure.Logging;
using SkiaSharp;

namespace Game.Spare;

/// A reward with a description below it. Locked ones are darkened, completed ones have a check mark. A click shows the name.
public sealed class Thumbnail : Component
{
    public required SpriteGraphic image { get; init; }
    public required Label description { get; init; }
    public required Graphic completedImage { get; init; }
    public required TooltipHandler tooltipHandler { get; init; }
    public SKColor tintedColor { get; init; } = SKColors.Black;
    public SKColor untintedColor { get; init; } = SKColors.White;
    public float descriptionTextLockedAlphaFade { get; init; } = .5f;

    public void Init(ThumbnailData data)
    {
        // Without a reward, nothing is changed, and the thumbnail keeps what it showed before.
        if (data.reward is not { } reward)
        {
            VududuzLogger.LogReportedError("Tried to load a thumbnail reward for a reward that doesn't exist");
            return;
        }
        image.Show(RewardUtils.RewardToSprite(reward));
        image.Tint = data.isLocked ? tintedColor : untintedColor;
        description.Text = data.DescriptionText;
        // Only the alpha depends on the lock. With the default fade of .5, 255 * .5 = 127.5 is cut
        // to 127 for a locked reward, and an unlocked one gets 255.
        description.Tint = SKColors.White.WithAlpha((byte)(255 * (data.isLocked ? descriptionTextLockedAlphaFade : 1)));
        completedImage.Object.SetActive(data.isComplete);
        tooltipHandler.toolTipText = reward.NameWithoutQuantity;
    }
}
