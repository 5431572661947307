using Game.Rewards;

namespace Game.Summons;

public interface IPlayerSummonManager
{
    /// The coins for the dragon shop that a hero or its shards bring, beside themselves.
    int? AddBonusDragonCoins(PlayerReward reward) => null;

    /// The heroes whom the screens of the summons will show.
    IReadOnlyCollection<int> GetCharactersToPreallocateIds() => [];
}
