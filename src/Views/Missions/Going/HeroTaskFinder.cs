using Game.Artifacts;
using Game.Characters;
using Game.Heroes.Card;
using Game.Players;
using Game.Talents;
using static Game.Missions.MissionType;

namespace Game.Missions.Going;

/// Finds the strongest hero whose artifacts or talents can be improved now.
public sealed class HeroTaskFinder(ILocalPlayerProvider players, IPlayerArtifactsManager artifacts, ArtifactOperations operations, ITalentsManager talents)
{
    IEnumerable<ICharacter> Heroes => (players.LocalPlayer?.AllCharacters ?? []).OrderByDescending(hero => hero.Power);

    /// Finds a hero whose artifacts or talents can be improved for a quest of this type. Null for other types of quests, and if there is no such hero.
    public HeroCardTutorialTarget? Find(MissionType type) => type switch
    {
        AttemptUpgradeArtifact or UpgradeArtitactEventAndPeriodic or MissionType.CountMissionUpgradeArtifactToLevel
            or CountUpgradeArtifactsOfType or CountUnlockOrUpgradeSubStatsOnArtifacts => FindArtifact(ArtifactSetType.Artifacts),
        CountUpgradeAccessoryToLevel or CountUnlockOrUpgradeSubStatsOnAccessories => FindArtifact(ArtifactSetType.Accessories),
        QueryUnlockTalentTier or UnlockTalents or UnlockHighTierTalents => FindTalent(),
        _ => null,
    };

    /// Finds a hero with an equipped artifact that can be upgraded. If there is none, finds a hero with an artifact slot that can be filled. Null if there is
    /// neither.
    HeroCardTutorialTarget? FindArtifact(ArtifactSetType set) => FindSlot(set, Upgradable) ?? FindSlot(set, Fillable);

    HeroCardTutorialTarget? FindSlot(ArtifactSetType set, Func<ICharacter, IEnumerable<ArtifactType>> slotsOf) =>
        (from hero in Heroes
         from slot in slotsOf(hero)
         where slot.IsOfSetType(set)
         select new HeroCardTutorialTarget(hero, TabTypes.Artifacts, slot)).FirstOrDefault();

    IEnumerable<ArtifactType> Upgradable(ICharacter hero)
    {
        var equippedArtifacts = new List<ArtifactInstanceData>();
        artifacts.PopulateEquippedArtifacts(hero, equippedArtifacts);
        return from artifact in equippedArtifacts
               where operations.ObstacleToUpgrade(artifact, artifact.level + 1) == ArtifactOperationError.None
               select artifact.artifactType;
    }

    List<ArtifactType> Fillable(ICharacter hero)
    {
        var slots = new List<ArtifactType>();
        artifacts.PopulateAvailableAndEquippableArtifactSlots(hero, slots);
        return slots;
    }

    HeroCardTutorialTarget? FindTalent() => Heroes.FirstOrDefault(hero => talents.GetTalents(hero, TalentTreeViewMode.Edit) is { } tree
        && Enumerable.Range(0, tree.TierCount).Any(tier => talents.CanChoose(tree.Preview(tier)))) is { } candidate ? new(candidate, TabTypes.Abilities) : null;
}
