using Game.Battles;
using Game.Campaign;
using Game.Characters;
using Game.Characters.Growth;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Stages;
using Game.StaticData;

namespace Tests.Campaign;

/// Plays the campaign with the first hero and whoever joins on the way, at the first level. They win every stage once and learn
/// from that. Whoever is at the end of a rank gets the next one if a soul was among the gifts; they do nothing else to grow.
public sealed class Newcomer
{
    const int FIRST_HERO = 18;

    readonly List<CharacterData> heroes = [new(FIRST_HERO, 1, 1, 0)];
    int souls;

    /// The strongest, in the order in which they joined.
    public IReadOnlyList<CharacterData> Party =>
        [.. heroes.Intersect(heroes.OrderByDescending(hero => AutoBattles.Factory.CreateCharacter(hero, null).Power).Take(BattleInfo.MaxPartySize))];

    /// How many battles of a hundred they would win, and in how many turns.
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

    /// They try, and then go on as if they had won.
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
        souls += gifts.Where(gift => gift.IsItem && gift.itemType == PurchaseableItemTypes.HeroSoul).Sum(gift => gift.amount);
        foreach (var hero in party) Learn(hero, stage.PerDifficultyRewardsConfiguration[SagaDifficulty.Normal].XpReward / party.Count);
        if (stage.HasRecruit) heroes.Add(new(stage.RecruitCharacterId, 1, 1, 0));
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
