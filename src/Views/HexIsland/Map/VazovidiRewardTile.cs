using Game.Campaign;
using Game.Kit.Surfaces;
using Game.Rewards;
using Game.Rewards.Items;
using Game.StaticData.Tables;
using Game.Widgets.Pictures;
using Infrastructure.Content;

namespace Game.HexIsland.Map;

/// The appearance of rewards on the tiles of the Mystery Island.
[Table("island/prize-looks.json", IsReadAlone = true)]
public sealed class VazovidiRewardTile
{
    public float DefaultRewardScale { get; init; } = 1;
    public IReadOnlyList<VazovidiRewardOverrides> RewardTypeOverrides { get; init; } = [];
    public PerDifficultyData<IReadOnlyList<VazovidiRewardOverrides>?> RewardTypeOverridesPerDifficulty { get; init; } = new();

    public static VazovidiRewardTile Looks { get; } = ContentFileReader.Table<VazovidiRewardTile>();

    /// The picture and the scale of a reward on its tile of the Mystery Island's map. If no special picture is defined, the reward's usual one is shown.
    public SpriteWithScale Of(PlayerReward prize, SagaDifficulty difficulty)
    {
        var here = RewardTypeOverridesPerDifficulty[difficulty]?.FirstOrDefault(row => row.Fits(prize));
        return new(here?.Sprite is { } sprite ? new IconPicture(sprite) : RewardUtils.RewardToSprite(prize),
            (here ?? RewardTypeOverrides.FirstOrDefault(row => row.Fits(prize)))?.Scale ?? DefaultRewardScale);
    }
}

/// The special appearance of a type of reward on the map of the Mystery Island, which replaces the usual picture and scale. For items, ItemType must match,
/// too.
public sealed class VazovidiRewardOverrides
{
    public required RewardType RewardType { get; init; }
    public PurchaseableItemTypes ItemType { get; init; }
    public float Scale { get; init; } = 1;
    public string? Sprite { get; init; }

    public bool Fits(PlayerReward prize) => prize.rewardType == RewardType && (RewardType != RewardType.item || prize.itemType == ItemType);
}
