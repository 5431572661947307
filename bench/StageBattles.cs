/*
 * Maps a battle number to a fixed combination of party, stage and random seed, so that equal
 * numbers set up equal battles; the constructor loads the content and picks the heroes and stages
 * from which Create draws.
 */
using Game.Battles;
using Game.Campaign;
using Game.Characters;
using Game.Stages;
using Game.StaticData;
using Infrastructure.Chance;

/// The game's own heroes on the game's own stages: everybody plays somewhere, and each party fights on every stage.
sealed class StageBattles
{
    const int Parties = 10, Stages = 10;

    readonly CharacterFactory factory = new(CharacterServices.None);
    readonly GameStaticDataContainer content;
    readonly int[] heroes;
    readonly CampaignStageData[] stages;

    public StageBattles()
    {
        DataLoader.Open(content = GameContent.Load());
        heroes = [.. content.CharactersBaseData.InitializedCharactersBaseDatas.Where(hero => hero.type == CharacterTypes.CharacterTypeHero).Select(hero => hero.id)];
        var all = content.Campaign.Stages.Values.ToArray();
        // Spreads the picks evenly and ends with the last stage: of 95 stages, it takes the
        // indices 8, 18 and so on up to 94. With fewer than ten stages, the first index would be
        // -1.
        stages = [.. Enumerable.Range(1, Stages).Select(i => all[i * all.Length / Stages - 1])];
    }

    public BattleEngineUtils Create(int number)
    {
        // 237 is party 7 on the stage with index 3, with seed 2. The first 100 numbers pair each
        // party with each stage once.
        var (party, stage, seed) = (number % Parties, stages[number / Parties % Stages], number / Parties / Stages);
        var enemies = stage.EnemyDefinition(SagaDifficulty.Normal);
        // Party 7 takes the heroes 7, 17, 27 and so on, and starts again at the front when the
        // list ends.
        var team = Enumerable.Range(0, BattleInfo.MaxPartySize)
            .Select(i => factory.CreateCharacter(heroes[(party + i * Parties) % heroes.Length], enemies.Level, null, enemies.Rank, 0, false));
        return new(new BattleInfo(team, enemies.ToWaves(factory)) { IsQuickBattle = true }, content.BattleMaps[stage.BattleMapTemplateRef], new DefaultGameRandom(seed));
    }
}
