using Engine.Drawing;
using Game.Art;
using Game.Rewards.Looks;

namespace Game.Rewards;

/// The reward cell for battle results and events. Sticker packs and single stickers are larger in it, and single stickers are also tilted.
public sealed class NewRewardCell : RewardCell
{
    const float STICKER_PACK_ICON_SCALE = 1.45f, STICKER_CARD_ICON_SCALE = 1.12f, STICKER_CARD_TILT = -8, STICKER_CARD_OUTLINE = 3;

    public override RewardCellDesign Kind => RewardCellDesign.ContentBased;

    protected override StaticSprite PictureOf(PlayerReward reward) =>
        reward.IsStickerCardReward ? new SilhouetteSprite(base.PictureOf(reward), RgbColor.Ink, STICKER_CARD_OUTLINE) : base.PictureOf(reward);

    protected override void Decorate(PlayerReward reward)
    {
        if (reward.IsStickerPackReward) Face.Enlarge(STICKER_PACK_ICON_SCALE);
        else if (reward.IsStickerCardReward) Face.Enlarge(STICKER_CARD_ICON_SCALE);
        IconRectTransform.Rotation = reward.IsStickerCardReward ? STICKER_CARD_TILT : 0;
    }
}
