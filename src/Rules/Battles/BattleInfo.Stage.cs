using Game.Stages;
using static Game.Wording.GameConsts.Characters;

namespace Game.Battles;

public sealed partial class BattleInfo
{
    /// The battle's stage. Null while a party is being chosen.
    public IBattleStageData? StageData { get; set; }

    /// Whether the party can have a dragon, regardless of the stage. Null to use the stage's setting.
    public bool? forceDragonsSupport { get; init; }
    public FullBattleRulesPack? OverrideBattleRulesPack { get; init; }

    public bool AreDragonsSupported => forceDragonsSupport ?? StageData?.AreDragonsSupportedFor(difficulty) ?? false;
    public string? BattleMap => StageData is RovuvodeStageData dungeon ? dungeon.PerDifficultyBattleMap[difficulty] : StageData?.BattleMapTemplateRef;
    public bool IsIntroBattle => StageData?.StageID == "IntroStage";
    public bool IsBossBattle => StageData?.IsBossBattle ?? false;
    public bool IsPortalBattle => StageData is RovuvodeStageData { IsPortalStage: true };
    public bool DoEnemiesActFirst { get => field || StageData?.DoEnemiesActFirst == true; init; }

    /// True for guild bosses, whose health carries over to the next battle.
    public bool KeepsEnemyWounds => StageData is GuildBossStageData;

    public FullBattleRulesPack? ActiveStartRules => OverrideBattleRulesPack ?? StageData?.GetStartRules(difficulty);
    public int? PotentialRankCap => ActiveStartRules is { RankCap: >= MIN_RANK and <= MAX_RANK and var cap } ? cap : null;
}
