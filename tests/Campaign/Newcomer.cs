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

    /// How many battles of a hundred they would win, and in how many turns; then they go on as if they had won.
    public (int Percent, double Turns) Play(CampaignStageData stage, int battles = 100)
    {
        var content = DataLoader.gamesStaticData;
        var fought = Enumerable.Range(0, battles).AsParallel().Select(seed =>
        {
            using var scope = DataLoader.Replace(content);
            return Fight(stage, seed);
        }).ToArray();
        var xp = stage.PerDifficultyRewardsConfiguration[SagaDifficulty.Normal].XpReward / Party.Count();
        foreach (var hero in Party) Learn(hero, xp);
        if (stage.HasRecruit) heroes.Add(new(stage.RecruitCharacterId, Party.Min(hero => hero.level), 1, 0));
        return (fought.Count(battle => battle.BattleInfo.result == BattleInfoResult.Victory) * 100 / battles, fought.Average(battle => battle.BattleState.TurnsTaken));
    }

    BattleEngineUtils Fight(CampaignStageData stage, int seed)
    {
        var party = Party.Select(hero => factory.CreateCharacter(new CharacterData(hero), null));
        var enemies = stage.EnemyDefinition(SagaDifficulty.Normal).ToWaves(factory);
        var battle = new BattleEngineUtils(new BattleInfo(party, enemies) { IsQuickBattle = true }, DataLoader.gamesStaticData.BattleMaps[stage.BattleMapTemplateRef], new DefaultGameRandom(seed));
        new BattleEngine(battle, BattleControllers.BothAutomated(battle)).Run().GetAwaiter().GetResult();
        return battle;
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
