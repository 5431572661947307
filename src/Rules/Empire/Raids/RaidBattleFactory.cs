using Game.Battles;
using Game.Battles.Map;
using Game.Battles.Starts;
using Game.Campaign;
using Game.Characters;
using Game.Currencies;
using Game.Stages;
using Game.StaticData;
using Infrastructure.Localization;

namespace Game.Empire.Raids;

/// Creates the battle to defend a tower.
public sealed class RaidBattleFactory(TowerAttackOrchestrator attackOrchestrator,
    TowerStructureDefinition towers, ICharacterFactory characters, IBattleInfoCreator battles)
{
    public const string BattleConfigKey = "twr";
    public static readonly TopPanelState TOWER_TOP_PANEL_STATE = new([], [TopPanelCurrency.Gold, TopPanelCurrency.Diamond]);

    /// True if the tower isn't built, or its level is too low for this raid.
    public static bool IsTowerBlocked(TowerStructureManager tower, TowerAttackDefinition raid) => tower.Level < Math.Max(1, raid.TowerLevelRequirement);

    public TowerAttackStageData CreateStage(TowerStructureManager tower, TowerAttackDefinition raid)
    {
        var scenery = ResolveSceneryForClass(tower.StructureClass ?? raid.TargetTowerClass);
        var map = towers.TowerMaps.FirstOrDefault(choice => choice.Scenery == scenery) ?? towers.TowerMaps[0];
        return new([[.. attackOrchestrator.ActiveEnemyParty.Select(raider => raider.ToCharacter(characters))]],
            CreateDragon(raid), tower.GetWarMachineCharacter(allowCache: false))
        {
            StageID = $"tower_attack_{tower.StructureId}_{raid.AttackNumber}",
            title = "Empire.TowerAttackStageInfo.Title".Translate(("attackNumber", raid.AttackNumber)),
            longDescription = "Empire.TowerBattle.Description".Translate(),
            BattleScenery = map.Scenery,
            battleMapTemplateRef = map.MapRef,
        };
    }

    /// Creates the battle in which the player defends this tower against the current raid. His heroes are added later. Null if the raid is over or the tower
    /// can't be defended.
    public BattleInfo? TryCreateBattle(TowerStructureManager tower)
    {
        if (!tower.IsAttackWindowActive || attackOrchestrator.ActiveAttack is not { } raid || IsTowerBlocked(tower, raid)) return null;
        var stage = CreateStage(tower, raid);
        var battle = battles.CreateBattleInfo(new(stage, SagaDifficulty.Normal)
        {
            battleConfigKey = BattleConfigKey,
            partyKeyPrefix = PlayerPartyKeyProvider.GetPartyKeyForStructure(tower.StructureId),
            showBattleDialogs = true,
            battleTitle = stage.title,
            completionTopPanelState = TOWER_TOP_PANEL_STATE,
            enemyDragon = stage.EnemyDragon,
            overrideBattleRulesPack = tower.AssignmentRulesPack,
            towerAttackNumber = raid.AttackNumber,
        });

        // A tower has no party presets: its only party is the heroes assigned to it.
        battle.PartyKeyPreset = null;
        return battle;
    }

    internal static BattleScenery ResolveSceneryForClass(CharacterClasses characterClass) => characterClass switch
    {
        CharacterClasses.Faith => BattleScenery.FaithFort,
        CharacterClasses.Force => BattleScenery.ForceFort,
        CharacterClasses.Wisdom => BattleScenery.WisdomFort,
        CharacterClasses.Valor => BattleScenery.ValorFort,
        _ => BattleScenery.Overworld,
    };

    ICharacter? CreateDragon(TowerAttackDefinition raid) => raid.DragonLevel > 0
        && DataLoader.gamesStaticData.CharactersBaseData.InitializedCharactersBaseDatas
            .FirstOrDefault(known => known.IsDragon && known.Rarity == raid.DragonRarity) is { } dragon
        ? characters.CreateCharacter(dragon.id, raid.DragonLevel, player: null, raid.DragonRank, ascensionLevel: 0, shouldCacheStats: false)
        : null;
}
