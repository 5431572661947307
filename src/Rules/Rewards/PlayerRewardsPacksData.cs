using Infrastructure.Content;

namespace Game.Rewards;

[Table("rewards/reward-packs.json")]
public sealed class PlayerRewardsPacksData
{
    public IReadOnlyList<PlayerRewardsPackData> packs { get; init; } = [];

    public PlayerRewardsPackData? GetPackBySerialId(int serialId) => packs.FirstOrDefault(pack => pack.serialId == serialId);

    /// The id that the next new pack of daily rewards should get. For content authors.
    public int GetNextAvailableSerialId() => packs.Select(pack => pack.serialId).Append(0).Max() + 1;
}
