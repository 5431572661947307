using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Characters;
using Game.GuildBosses;
using Game.Stages;
using Game.StaticData;
using Tests.Campaign;

/// A guild boss on one difficulty, and five heroes of the intended level.
sealed record BossTrial(GuildBossType Type, GuildBossDifficulty Hardness, GuildBossData Data, GuildBossStageData GuildStage)
    : PlaceTrial($"{Type} {Hardness}", SagaDifficulty.Normal, (int)Hardness + 1, (Type == GuildBossType.Spider ? daily : weekly)[(int)Hardness])
{
    /// The levels of a regular player's best heroes on days 2, 12, 40, 90, 180 and 365. The spider is meant for slightly weaker ones in the end, so that the
    /// strongest parties can win its best chest in one battle.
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

    /// The same party with three quarters of its level.
    public CharacterData[] Weaker() => Grown(Party().Select(hero => DataLoader.gamesStaticData.CharactersBaseData.InitializedCharactersBaseDatas.First(known => known.id == hero.baseId)), Strength * 3 / 4);

    public override StageEnemyDefinitions Enemies(StageBalanceOffset correction) => GuildStage.EnemyDefinitions;

    public override AutoBattles.Outcome Fight(IEnumerable<CharacterData> heroes, StageEnemyDefinitions enemies, int seed) => AutoBattles.Fight(
        heroes, Stage.BattleMapTemplateRef, enemies.ToWaves(AutoBattles.Factory, shouldModifyLevel: false), seed, Outfit, stage: Stage);
}
