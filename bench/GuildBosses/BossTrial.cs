using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Characters;
using Game.GuildBosses;
using Game.Stages;
using Game.StaticData;
using Tests.Campaign;

/// A boss of the guilds at one difficulty, and five heroes of the strength that he is meant for.
sealed record BossTrial(GuildBossType Type, GuildBossDifficulty Hardness, GuildBossData Data, GuildBossStageData GuildStage)
    : PlaceTrial($"{Type} {Hardness}", SagaDifficulty.Normal, (int)Hardness + 1, (Type == GuildBossType.Spider ? daily : weekly)[(int)Hardness])
{
    /// Of the best five on days 2, 12, 40, 90, 180 and 365. The spider's best chests can be won in one battle by those who are stronger yet, so she asks for less in the end.
    static readonly int[] daily = [20, 45, 80, 110, 140, 165], weekly = [20, 45, 80, 115, 155, 200];

    public static new BossTrial[] All()
    {
        var bosses = DataLoader.Table<GuildBossesDataObject>();
        var stages = new GuildBossStageFactory(bosses);
        return
        [
            .. from type in Enum.GetValues<GuildBossType>()
               from difficulty in GuildBossDifficultyExtensionMethods.ORDERED
               let category = GuildBossCategory.DailyGuildBoss.IsBossTypeValid(type) ? GuildBossCategory.DailyGuildBoss : GuildBossCategory.WeeklyGuildBoss
               let league = category == GuildBossCategory.DailyGuildBoss ? (FactionGroup?)null : (FactionGroup)((int)difficulty % 4)
               select new BossTrial(type, difficulty, bosses.bossesData[type]!.difficultyData[difficulty]!, stages.Make(category, type, difficulty, league)!),
        ];
    }

    public override BasePVEBattleStageData Stage => GuildStage;
    public override string Master => Boss.DisplayName;
    public override double Way => 1;
    public override bool IsGuardedBy(string name) => name == $"{Type}";
    public ICharacter Boss => GuildStage.EnemyDefinitions.ToWaves(AutoBattles.Factory, shouldModifyLevel: false)[0][0];

    /// The same five, when they were younger.
    public CharacterData[] Weaker() => Grown(Party().Select(hero => DataLoader.gamesStaticData.CharactersBaseData.InitializedCharactersBaseDatas.First(known => known.id == hero.baseId)), Strength * 3 / 4);

    public override StageEnemyDefinitions Enemies(StageBalanceOffset correction) => GuildStage.EnemyDefinitions;

    public override AutoBattles.Outcome Fight(IEnumerable<CharacterData> heroes, StageEnemyDefinitions enemies, int seed) => AutoBattles.Fight(
        heroes, Stage.BattleMapTemplateRef, enemies.ToWaves(AutoBattles.Factory, shouldModifyLevel: false), seed, Outfit, stage: Stage);
}
