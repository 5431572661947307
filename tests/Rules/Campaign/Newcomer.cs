using Game.Battles;
using Game.Campaign;
using Game.Characters;
using Game.Characters.Growth;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Stages;
using Game.StaticData;
using Game.Summons;

namespace Tests.Campaign;

/// Plays the campaign with the first hero and the recruits who join on the way, on level 1. He wins each stage once, and his heroes get its experience. His
/// first summon has the fixed result. If he gets souls he visits the altar, as the errands ask; otherwise he upgrades nothing.
public sealed class Newcomer
{
    const int FIRST_HERO = 18;

    readonly List<CharacterData> heroes = [new(FIRST_HERO, 1, 1, 0)];
    int souls, tomes;

    /// The strongest heroes, in the order in which they joined.
    public IReadOnlyList<CharacterData> Party => [.. heroes.Intersect(Strongest.Take(BattleInfo.MaxPartySize))];

    IReadOnlyList<CharacterData> Strongest => [.. heroes.OrderByDescending(hero => AutoBattles.Factory.CreateCharacter(hero, null).Power)];

    /// The percentage of victories, and the average number of turns.
    public (int Percent, double Turns) Try(CampaignStageData stage, int battles)
    {
        var (content, party) = (DataLoader.gamesStaticData, Party);
        var fought = Enumerable.Range(0, battles).AsParallel().Select(seed =>
        {
            using var scope = DataLoader.Replace(content);
            return AutoBattles.Fight(party, stage, stage.EnemyDefinition(SagaDifficulty.Normal), seed);
        }).ToArray();
        return (fought.Count(battle => battle.IsWon) * 100 / battles, fought.Average(battle => battle.Turns));
    }

    /// Simulates battles, and then continues as if the stage was won.
    public (int Percent, double Turns) Play(CampaignStageData stage, int battles = 100)
    {
        var result = Try(stage, battles);
        Win(stage);
        return result;
    }

    public void Win(CampaignStageData stage)
    {
        var party = Party;
        var gifts = DataLoader.Table<FtueRewardsDataObject>().GetFtueStageRewardsData(stage.StageID, SagaDifficulty.Normal)?.rewards ?? [];
        souls += Count(PurchaseableItemTypes.HeroSoul);
        tomes += Count(PurchaseableItemTypes.XpTome);
        foreach (var hero in party) Learn(hero, stage.PerDifficultyRewardsConfiguration[SagaDifficulty.Normal].XpReward / party.Count);
        if (stage.HasRecruit) Welcome(stage.RecruitCharacterId);
        if (gifts.Any(gift => gift.IsSummonCurrency)) Welcome(DataLoader.Table<SummonDefinitionsObject>().FixedSummons.First(summon => summon.isTutorialSummon).predefinedSummonRewards![0].itemId);
        if (souls > 0) VisitAltar();

        int Count(PurchaseableItemTypes kind) => gifts.Where(gift => gift.IsItem && gift.itemType == kind).Sum(gift => gift.amount);
    }

    void Welcome(int id)
    {
        if (heroes.All(hero => hero.baseId != id)) heroes.Add(new(id, 1, 1, 0));
    }

    /// Begins with the strongest hero. Tomes are used up to the last level of a rank, souls to reach the next one.
    void VisitAltar()
    {
        foreach (var hero in Strongest)
            for (var rank = hero.rank; hero.rank == rank && souls >= rank && tomes > 0; tomes--) Learn(hero, DataLoader.GameEconomyData.levelUpAltarData.xpPerTomeNormal);
    }

    void Learn(CharacterData hero, int xp)
    {
        hero.experienceTowardsNextLevel += xp;
        while (CharacterProgressionConfig.GetLevelConfig(hero.level, isDragon: false).XpForNextLevel is var needed && hero.experienceTowardsNextLevel >= needed)
        {
            if (hero.level == CharacterProgressionConfig.GetRankConfig(hero.rank, isDragon: false).MaxLevel)
            {
                if (souls < hero.rank) return;
                souls -= hero.rank++;
            }
            hero.experienceTowardsNextLevel -= needed;
            hero.level++;
        }
    }
}
