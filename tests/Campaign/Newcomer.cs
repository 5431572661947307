using Game.Battles;
using Game.Battles.Control;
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

    public IEnumerable<CharacterData> Party => heroes.Take(BattleInfo.MaxPartySize);

    /// How many battles of a hundred they would win; then they go on as if they had won.
    public int Play(CampaignStageData stage, int battles = 100)
    {
        var content = DataLoader.gamesStaticData;
        var victories = Enumerable.Range(0, battles).AsParallel().Count(seed =>
        {
            using var scope = DataLoader.Replace(content);
            return Fight(stage, seed) == BattleInfoResult.Victory;
        });
        var xp = stage.PerDifficultyRewardsConfiguration[SagaDifficulty.Normal].XpReward / Party.Count();
        foreach (var hero in Party) Learn(hero, xp);
        if (stage.HasRecruit) heroes.Add(new(stage.RecruitCharacterId, heroes[0].level, 1, 0));
        return victories * 100 / battles;
    }

    BattleInfoResult Fight(CampaignStageData stage, int seed)
    {
        var party = Party.Select(hero => factory.CreateCharacter(new CharacterData(hero), null));
        var enemies = stage.EnemyDefinition(SagaDifficulty.Normal).ToWaves(factory);
        var battle = new BattleEngineUtils(new BattleInfo(party, enemies) { IsQuickBattle = true }, DataLoader.gamesStaticData.BattleMaps[stage.BattleMapTemplateRef], new DefaultGameRandom(seed));
        new BattleEngine(battle, BattleControllers.BothAutomated(battle)).Run().GetAwaiter().GetResult();
        return battle.BattleInfo.result;
    }

    static void Learn(CharacterData hero, int xp)
    {
        hero.experienceTowardsNextLevel += xp;
        while (hero.level < CharacterProgressionConfig.GetRankConfig(hero.rank, isDragon: false).MaxLevel
            && CharacterProgressionConfig.GetLevelConfig(hero.level, isDragon: false).XpForNextLevel is var needed && hero.experienceTowardsNextLevel >= needed)
        {
            hero.experienceTowardsNextLevel -= needed;
            hero.level++;
        }
    }
}
