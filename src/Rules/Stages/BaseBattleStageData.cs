/*
 * Supplies the settings and default answers that battle stages share. Init properties hold the
 * configured values and virtual members expose them, so a subclass can override the answer without
 * touching the stored value. Only EnemyWaves must be implemented here; by default there is no
 * boss, XP, start rules or extra fighters.
 */
using Game.Battles.Map;
using Game.Campaign;
using Game.Characters;

namespace Game.Stages;

public abstract class BaseBattleStageData : BaseStageData, IBattleStageData
{
    public string battleMapTemplateRef { get; init; } = "";
    public BattleScenery BattleScenery { get; init; }
    public string? SceneryName { get; init; }
    public bool doEnemiesActFirst { get; init; }
    public bool areDragonsSupported { get; init; }

    public virtual string BattleMapTemplateRef => battleMapTemplateRef;
    public virtual bool ShouldApplyPrefixedStatuses => false;
    public virtual bool IsBossBattle => false;
    public virtual bool DoEnemiesActFirst => doEnemiesActFirst;
    public virtual bool AreDragonsSupported => areDragonsSupported;
    /// <summary>
    /// Ignores the difficulty but reads the virtual property, so overriding AreDragonsSupported
    /// changes this too.
    /// </summary>
    public virtual bool AreDragonsSupportedFor(SagaDifficulty difficulty) => AreDragonsSupported;
    public virtual FullBattleRulesPack? GetStartRules(SagaDifficulty difficulty) => null;
    public virtual bool IsXpGiven(SagaDifficulty difficulty) => false;

    public abstract IReadOnlyList<IReadOnlyList<ICharacter>> EnemyWaves(SagaDifficulty sagaDifficulty, ICharacterFactory characterFactory, bool forDisplay);

    /// <summary>
    /// Null stands for no extra fighters, so callers must check for it.
    /// </summary>
    public virtual IReadOnlyList<IReadOnlyList<ICharacter>>? FriendlyExtrasWaves(SagaDifficulty sagaDifficulty,
        ICharacterFactory characterFactory, bool forDisplay) => null;

    public virtual IReadOnlyList<IReadOnlyList<ICharacter>>? EnemyExtrasWaves(SagaDifficulty sagaDifficulty,
        ICharacterFactory characterFactory, bool forDisplay) => null;
}
