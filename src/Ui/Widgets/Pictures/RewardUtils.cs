using Engine.Content;
using Engine.Drawing;
using Game.Kit.Surfaces;
using Game.Rewards;
using Game.StaticData.Icons;

namespace Game.Widgets.Pictures;

public static class RewardUtils
{
    /// What has no picture of its own looks like a present.
    public static Still RewardToSprite(PlayerReward reward) => reward.AsCharacterBaseData is { IsSupported: true } character
        ? Sprites.Find((reward.IsShardReward ? SpriteAddressLocator.ShardByClassName(character, "Icon") : SpriteAddressLocator.HeadByClassName(character.CharClass, "Icon")).value!)
        : new IconPicture(Icon(reward));

    public static string Icon(PlayerReward reward) => reward.rewardType switch
    {
        RewardType.item when reward.itemData is { iconRef: not "" } item => item.iconRef,
        RewardType.Artifact => reward.ArtifactType >= 0 ? $"{reward.ArtifactType}".ToLowerInvariant() : "chest",
        RewardType.gold => "gold",
        RewardType.diamond => "diamond",
        RewardType.xp => "xp-player",
        RewardType.energy => "energy",
        RewardType.XpBoost => "xp-boost",
        RewardType.Anvil => "anvil",
        RewardType.Glyph => "glyph",
        RewardType.EmpireBuilder => "builder",
        RewardType.GlobalBonus => BonusIcons.GlobalGoldAndXpBonusIcon,
        RewardType.LiveEventPremiumPass => BonusIcons.LiveEventPremiumPassIcon,
        RewardType.StickerPack => $"sticker-pack-{reward.StickerPackRarity}".ToLowerInvariant(),
        RewardType.StickerJoker => "joker",
        RewardType.StickerCard => "sticker-card",
        RewardType.StickerStarDust => "star-dust",
        _ => "gift",
    };
}
