using Game.Battles;
using Game.Battles.Control;
using Game.Battles.Flow;
using Game.Campaign;
using Game.Characters;
using Game.Characters.Growth;
using Game.Stages;
using Game.StaticData;
using Infrastructure.Chance;

namespace Tests.Campaign;

/// Plays the campaign with the first hero and whoever joins on the way. They win every stage once, learn from that, and do
/// nothing else to grow.
public sealed class Newcomer
{
    const int FIRST_HERO = 18;

    static readonly CharacterFactory factory = new(CharacterServices.None);

    readonly List<CharacterData> heroes = [new(FIRST_HERO, 1, 1, 0)];

    /// The strongest, in the order in which they joined.
    public IReadOnlyList<CharacterData> Party =>
        [.. heroes.Intersect(heroes.OrderByDescending(hero => factory.CreateCharacter(hero, null).Power).Take(BattleInfo.MaxPartySize))];

    /// How many battles of a hundred they would win, and in how many turns.
    public (int Percent, double Turns) Try(CampaignStageData stage, int battles)
    {
        var (content, party) = (DataLoader.gamesStaticData, Party);
        var fought = Enumerable.Range(0, battles).AsParallel().Select(seed =>
        {
            using var scope = DataLoader.Replace(content);
            return Fight(party, stage, seed);
        }).ToArray();
        return (fought.Count(battle => battle.BattleInfo.result == BattleInfoResult.Victory) * 100 / battles, fought.Average(battle => battle.BattleState.TurnsTaken));
    }

    /// They try, and then go on as if they had won.
    public (int Percent, double Turns) Play(CampaignStageData stage, int battles = 100)
    {
        var (result, party) = (Try(stage, battles), Party);
        foreach (var hero in party) Learn(hero, stage.PerDifficultyRewardsConfiguration[SagaDifficulty.Normal].XpReward / party.Count);
        if (stage.HasRecruit) heroes.Add(new(stage.RecruitCharacterId, party.Min(hero => hero.level), party.Min(hero => hero.rank), 0));
        return result;
    }

    static BattleEngineUtils Fight(IEnumerable<CharacterData> heroes, CampaignStageData stage, int seed)
    {
        var party = heroes.Select(hero => factory.CreateCharacter(new CharacterData(hero), null));
        var enemies = stage.EnemyDefinition(SagaDifficulty.Normal).ToWaves(factory);
        var battle = new BattleEngineUtils(new BattleInfo(party, enemies) { IsQuickBattle = true }, DataLoader.gamesStaticData.BattleMaps[stage.BattleMapTemplateRef], new DefaultGameRandom(seed));
        new BattleEngine(battle, BattleControllers.BothAutomated(battle)).Run().GetAwaiter().GetResult();
        return battle;
    }

    static void Learn(CharacterData hero, int xp)
    {
        hero.experienceTowardsNextLevel += xp;
        while (CharacterProgressionConfig.GetLevelConfig(hero.level, isDragon: false).XpForNextLevel is var needed && hero.experienceTowardsNextLevel >= needed)
        {
            hero.experienceTowardsNextLevel -= needed;
            if (++hero.level > CharacterProgressionConfig.GetRankConfig(hero.rank, isDragon: false).MaxLevel) hero.rank++;
        }
    }
}
