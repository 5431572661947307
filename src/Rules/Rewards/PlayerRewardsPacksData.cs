namespace Game.Rewards;

public sealed class PlayerRewardsPacksData
{
    public IReadOnlyList<PlayerRewardsPackData> packs { get; init; } = [];

    public PlayerRewardsPackData? GetPackBySerialId(int serialId) => packs.FirstOrDefault(pack => pack.serialId == serialId);
}
