/*
 * Answers questions about fusions of heroes, on top of the shared work that the base manager does
 * with the instances and configurations handed to it here. It tells whether the player owns or has
 * grown a required hero, and whether a running event needs one. The switch that silences the
 * warning for a hero is kept in the player's data; the check for needed heroes doesn't consult it,
 * so a caller has to combine the two.
 */
using Game.Characters;
using Game.Players.Seasons;

namespace Game.Fusion;

public sealed class FusionManager(BaseFusionManagerDependencies deps) : BaseFusionManager<FusionEventConfig>(deps), IFusionManager
{
    protected override List<FusionEventInstance> Instances => Player.data.FusionEventInstances;
    protected override IReadOnlyList<FusionEventConfig> FusionEventConfigs { get; } = deps.FusionEvents.Events;
    protected override IReadOnlyList<int> EventsOf(Season season) => season.ActiveFusionEventConfigs;
    /// <summary>
    /// Searches all recipes, so a hero who is won only in a secondary recipe is found as well.
    /// </summary>
    protected override bool DoesGive(FusionEventConfig config, int characterId) => config.AllRecipes.Any(recipe => recipe.Reward.itemId == characterId);

    /// <summary>
    /// One owned ingredient is enough, whatever his rank. An event without a configuration gives
    /// false.
    /// </summary>
    public bool DoesPlayerHaveAnyRequiredCharacters(FusionEventInstance instance) =>
        GetFusionEventConfig(instance) is { } config && Ingredients(config).Any(Player.CharactersLookupService.CharactersByBaseId.ContainsKey);

    /// <summary>
    /// A null character fails at the id comparison, so IsGrownEnough isn't reached with null.
    /// </summary>
    public bool DoesMeetRequirement(FusionRequirementConfig? selectedRequirement, ICharacter? character) =>
        selectedRequirement != null && character?.BaseId == selectedRequirement.CharacterId && IsGrownEnough(character, selectedRequirement.Rank);

    public bool IsCharacterRequiredForAnyActiveFusion(int characterId) => Active.Any(active => Ingredients(active.Config).Contains(characterId));

    public bool IsFusionWarningIgnoredForCharacter(int characterBaseId) => Player.data.FusionIgnoreWarningsCharacterIds.Contains(characterBaseId);

    public void SetShouldIgnoreFusionWarningForCharacter(int characterBaseId, bool shouldIgnoreWarning)
    {
        if (shouldIgnoreWarning) Player.data.FusionIgnoreWarningsCharacterIds.Add(characterBaseId);
        else Player.data.FusionIgnoreWarningsCharacterIds.Remove(characterBaseId);
    }

    static IEnumerable<int> Ingredients(FusionEventConfig config) =>
        config.AllRecipes.SelectMany(recipe => recipe.Requirements).Select(requirement => requirement.CharacterId);
}
