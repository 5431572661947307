/*
 * Refreshes the featured summons, then repeats each visible summon that has a cost until it is
 * blocked or yields nothing, and turns shards into heroes at the end.
 */
using Game.Campaign;
using Game.Characters;
using Game.Players;
using Game.Summons;

namespace Tests.Years;

/// Uses all brews, eggs and shards, as long as the army has room.
sealed class SummonsHabit : Habit
{
    public override int Order => 30;

    public override void Visit(Lord lord)
    {
        var tavern = lord.Get<ISummonHelper>();
        lord.Manor.Do(lord.Get<IPlayerSummonManager>().RefreshFeaturedSummonEvents);
        // Copied first, since summoning may change the list.
        foreach (var summon in lord.Data.summonsData.Where(summon => !summon.Config.shouldHideInTavern && summon.Config.cost != null).ToList())
        {
            if (summon.IsDragonSummon && !lord.IsOpen(UnlockItemType.Dragons)) continue;
            for (var tries = 0; tries < 100; tries++)
            {
                // Done before each try, because every summon can fill the army and a full one
                // could block the next.
                MakeRoom(lord);
                var hindrance = SummonBlockReason.None;
                var isMulti = false;
                lord.Manor.Do(() => hindrance = tavern.FindBlockReason(summon, isMulti));
                // The block reason is asked for again each time, as the last summon has used up
                // some of the currency.
                if (hindrance != SummonBlockReason.None || lord.Manor.Run(() => tavern.PerformSummon(summon, isMulti, default)) == null) break;
            }
        }
        lord.Manor.Do(() =>
        {
            List<int> sharded = [];
            lord.Get<IPlayerShardsManager>().PopulateShardedCharacterIds(sharded);
            foreach (var id in sharded) tavern.PerformShardsSummon(id);
        });
    }

    /// Sacrifices the weakest heroes for the best ones.
    static void MakeRoom(Lord lord) => lord.Manor.Do(() =>
    {
        // Nobody is sacrificed while there is room for two more heroes.
        if (lord.Get<IArmyCapSizeManager>().CanRecruitMoreHeroes(2)) return;
        HeroesHabit.GiveWeakest(lord, 5);
    });
}
