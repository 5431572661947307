/*
 * Checks how PlayerReward packs several facts into a few integers, how rewards are compared, and
 * which of their values reach a save. The property setters must change one packed part and leave
 * its neighbour alone, because both share a number.
 */
using Game.Artifacts;
using Game.Characters;
using Game.Rewards;
using Game.Spare;
using MemoryPack;
using Xunit;

namespace Tests.Rewards;

public class RewardTests
{
    [Fact]
    public void Numbers_carry_more_than_one_meaning()
    {
        var artifact = PlayerReward.PlayerArtifactReward(setId: 4, rank: 3, ArtifactType.RandomArtifact, extraSubModifiers: 2);
        // The thousands hold the 2 extra sub-modifiers and the rest holds the type, with the sign
        // of the type for the whole number. Changing the type to Ring gives 2006 and keeps the 2.
        Assert.Equal((-2001, ArtifactType.RandomArtifact, 2), (artifact.var1, artifact.ArtifactType, artifact.ArtifactExtraSubModifiers));
        artifact.ArtifactType = ArtifactType.Ring;
        Assert.Equal(2006, artifact.var1);

        var anvil = PlayerReward.PlayerAnvilReward(ObjectRarity.Epic, (2, 4));
        // The tens hold the highest rank and the units the lowest, so (2, 4) becomes 42.
        Assert.Equal((2, 42), (anvil.itemId, anvil.var1));
        anvil.AnvilMinRank = 3;
        Assert.Equal((3, 4), (anvil.AnvilMinRank, anvil.AnvilMaxRank));

        var hero = PlayerReward.PlayerRewardHero(18, heroLevel: 210, heroRank: 6);
        Assert.Equal((210, 6), (hero.CharacterLevel, hero.CharacterRank));
    }

    [Fact]
    public void Like_rewards_may_differ_in_amount_but_artifacts_not_in_rank()
    {
        PlayerReward some = new(RewardType.gold, 100), more = new(RewardType.gold, 500);
        // Plain equality goes by value, so the copy of the first reward counts as the same one.
        Assert.Equal(2, new HashSet<PlayerReward>([some, more, new(some)]).Count);
        Assert.Single(new HashSet<PlayerReward>([some, more], PlayerReward.SimilarityComparerInstance));
        Assert.False(PlayerReward.PlayerArtifactReward(1, 3, ArtifactType.Ring, 0).IsSimilarReward(PlayerReward.PlayerArtifactReward(1, 4, ArtifactType.Ring, 0)));
        Assert.Equal(2, new HashSet<PlayerReward>([some, more, new(some)], new RewardsEqualityComparer()).Count);
    }

    [Fact]
    public void Four_numbers_are_saved()
    {
        var bytes = MemoryPackSerializer.Serialize(new PlayerReward(RewardType.item, 2, 927, 19) { isGuaranteed = true });
        // First comes the member count, then four lengths of 4 bytes, then type, amount, itemId
        // and var1 in little-endian order: 927 is 0x039F and appears as 9F03. isGuaranteed is not
        // written and so comes back false.
        Assert.Equal("04" + "04040404" + "03000000" + "02000000" + "9F030000" + "13000000", Convert.ToHexString(bytes));
        var loaded = MemoryPackSerializer.Deserialize<PlayerReward>(bytes)!;
        Assert.Equal((927, false), (loaded.itemId, loaded.isGuaranteed));
    }
}
