/*
 * Checks that player data keeps its values through serialization, that parts an old save lacks are
 * created on demand, and that summon counters are derived from the tokens a player holds. Reopen
 * goes through MemoryPack alone, without files or migrations, so the tests show what the record
 * itself does.
 */
using Game.Migrations;
using Game.Passes;
using Game.Rewards.Items;
using Game.Saves;
using Game.Summons;
using Infrastructure.Clocks;
using MemoryPack;
using Xunit;

namespace Tests.Saves;

public sealed class PlayerDataTests
{
    [Fact]
    public void A_new_game_is_the_same_after_it_was_saved()
    {
        var game = Reopen(new PlayerData([new(1, 1, 1, 0)], new LocalTimeProvider()));
        Assert.Equal((1, 1, 0L), (game.level, game.nextArtifactSerialId, game.gold));
        Assert.Equal([(1074, 500), (1073, 2000)], game.consumableItems.Select(item => (item.itemID, item.itemAmount)));
        // A new game starts at the highest migration, so none of them is due for it.
        Assert.Equal(Enum.GetValues<MigrationId>().Max(), game.latestMigration);
        Assert.Equal(1, Assert.Single(game.characters).baseId);
    }

    [Fact]
    public void What_an_old_save_lacks_is_created_once_and_kept()
    {
        // The data has none of the parts used below. Reading them creates them, and they must be
        // stored in the record, or the changes would be gone after the second Reopen.
        var old = Reopen(new PlayerData());
        old.TowersArenaEnergyData.energyRemaining = 7;
        old.GetPassSaveData(PassType.DragonPass).currentCycleNumber = 3;
        old.weeklyData.isCompleteAllQuestsClaimed = true;
        var later = Reopen(old);
        Assert.Equal(7, later.TowersArenaEnergyData.energyRemaining);
        Assert.Equal((3, PassType.DragonPass), (later.GetPassSaveData(PassType.DragonPass).currentCycleNumber, later.GetPassSaveData(PassType.DragonPass).passType));
        Assert.True(later.weeklyData.isCompleteAllQuestsClaimed);
    }

    /// <summary>
    /// The lifetime count is at least what is held: 3 becomes 5, with no summons. With 12 ever and
    /// 5 held, 12 - 5 = 7 were spent.
    /// </summary>
    [Theory]
    [InlineData(3, 5, 5, 0)]
    [InlineData(12, 5, 12, 7)]
    public void Tokens_that_are_gone_were_spent_on_summons(int tokensEver, int held, int tokensAfter, int summonsAfter)
    {
        var player = new PlayerData { consumableItems = [new(PurchaseableItemTypes.Collectible, SummonCurrency.COMMON.ToItemId(), held)] };
        player.UpdateSummonCounter(SummonCurrency.COMMON, tokensEver, 0);
        player.ResetSummonCounter(SummonCurrency.COMMON);
        var counter = player.summonCounters[SummonCurrency.COMMON];
        Assert.Equal((tokensAfter, summonsAfter), (counter.lifetimeTokensCount, counter.lifetimeSummonsCount));
    }

    static PlayerData Reopen(PlayerData data) => MemoryPackSerializer.Deserialize<PlayerData>(MemoryPackSerializer.Serialize(data))!;
}
