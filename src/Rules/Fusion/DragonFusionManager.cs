/*
 * Points the shared base manager at the player's dragon instances, the dragon configurations and a
 * season's dragon entries. On top of that it decides whether a hero fits a step's requirement and
 * finds the steps for an event's dragon. Both answers rest on DragonFusionUtils, the second
 * through the templates object, so the heroes accepted and the steps shown follow the same rule.
 */
using Game.Characters;
using Game.Players.Seasons;
using Infrastructure.Logging;

namespace Game.Fusion;

public sealed class DragonFusionManager(BaseFusionManagerDependencies deps, DragonFusionEventTemplatesConfigObject templates)
    : BaseFusionManager<DragonFusionEventConfig>(deps), IDragonFusionManager
{
    protected override List<FusionEventInstance> Instances => Player.data.DragonFusionEventInstances;
    protected override IReadOnlyList<DragonFusionEventConfig> FusionEventConfigs { get; } = deps.FusionEvents.DragonEvents;
    protected override IReadOnlyList<int> EventsOf(Season season) => season.Config.DragonFusionEventConfigs;
    protected override bool DoesGive(DragonFusionEventConfig config, int characterId) => config.CharacterId == characterId;

    public bool DoesMeetRequirement(DragonFusionEventConfig? currEventConfig, DragonFusionRequirementTemplate? requirement, ICharacter? character)
    {
        // Stops too if the event has no dragon or an unsupported one, so the lines below can use
        // dragon and character without null checks.
        if (requirement == null || character == null || currEventConfig?.PrimaryCharacterBaseData is not { IsSupported: true } dragon) return false;
        // A Legendary Valor dragon takes heroes of its class from any faction; a Legendary dragon
        // of another class takes heroes of its faction, whatever their class.
        var isRelated = DragonFusionUtils.ShouldUseClassRestriction(dragon)
            ? character.BaseData.classId == dragon.classId : character.Faction == dragon.faction;
        return isRelated && character.Rarity == requirement.Rarity && IsGrownEnough(character, requirement.Rank);
    }

    public DragonFusionEventTemplate? GetFusionEventTemplate(FusionEventInstance instance)
    {
        if (GetFusionEventConfig(instance)?.PrimaryCharacterBaseData is { } dragon) return templates.TemplateFor(dragon);
        VududuzLogger.LogReportedError($"Config not found for dragon fusion (EventId: {instance.eventId})");
        return null;
    }
}
