using Game.Characters;
using Game.Players;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;

namespace Game.Artifacts;

/// Repairs saves in which an artifact and a hero have contradictory data about who wears the artifact. This was caused by wrong ids.
sealed class ArtifactLinkRepairer(ILocalPlayerProvider players, IArtifactDataProvider sets)
{
    const string Name = "SecondAttemptToMendTwoWayConnectionOfArtifactsPostInitMigration";

    public void Repair()
    {
        if (players.LocalPlayer is not { } player) return;
        try
        {
            var (general, heroes) = RedoArtifactConnections(player.data.artifacts, player.CharactersLookupService);
            if (general.Count == 0) return;
            BugsnagWrapper.Breadcrumb($"{Name}: General Issues:\n\t- {string.Join("\n\t- ", general)}");
            foreach (var (hero, issues) in heroes)
                BugsnagWrapper.Breadcrumb($"{Name}: {hero.DisplayName}'s (id: {hero.SerialId}) Issues:\n\t- {string.Join("\n\t- ", issues)}");
            VududuzLogger.LogReportedError($"{Name}: Found issues with detached artifacts during post init migration. See breadcrumbs for details.");
        }
        catch (Exception e)
        {
            BugsnagWrapper.BreadcrumbException($"{Name}: Failed to redo artifact connections.", e);
            VududuzLogger.LogReportedError($"{Name}: Failed to redo artifact connections. See breadcrumbs for details.");
        }
    }

    /// Repairs the links between heroes and their artifacts. Artifacts with a wrong id get the right one, and the heroes who wear them are equipped again.
    /// Returns descriptions of the errors found: general ones, and those of each hero.
    internal (List<string> General, List<(ICharacter Hero, List<string> Issues)> Heroes) RedoArtifactConnections(
        Dictionary<int, ArtifactInstanceData> artifacts, PlayerCharactersLookupService characterLookup)
    {
        List<string> general = [];
        List<(ICharacter, List<string>)> perHero = [];
        HashSet<ICharacter> heroes = [];
        foreach (var (key, artifact) in artifacts)
        {
            if (artifact.serialId == key) continue;
            general.Add($"Artifact with id {artifact.serialId} has a different dict-key: {key}.");
            artifact.serialId = key;
            if (artifact.IsEquipped && characterLookup.CharactersBySerialId.Get(artifact.characterSerialId) is { } wearer) heroes.Add(wearer);
        }
        if (heroes.Count == 0) return (general, perHero);

        var equippedArtifacts = artifacts.Values.ToLookup(artifact => artifact.characterSerialId);
        foreach (var hero in heroes)
        {
            try
            {
                List<string> issues = [];
                RepopulateArtifactsOnHero(hero, equippedArtifacts, issues);
                if (issues.Count > 0) perHero.Add((hero, issues));
            }
            catch (Exception e)
            {
                BugsnagWrapper.BreadcrumbException($"Failed to repopulate artifacts for hero {hero.DisplayName} (sId: {hero.SerialId})", e);
                VududuzLogger.LogReportedError($"Failed to repopulate artifacts for hero {hero.DisplayName} (sId: {hero.SerialId}. See breadcrumbs.");
            }
        }
        return (general, perHero);
    }

    /// Keeps one artifact of each type on the hero, preferably one that the hero's own data also lists as equipped. Takes the others off.
    void RepopulateArtifactsOnHero(ICharacter hero, ILookup<int, ArtifactInstanceData> artifactsPerCharacterId, List<string> issues)
    {
        var known = (hero.Data.equippedArtifacts ?? []).ToHashSet();
        List<int> kept = [];
        foreach (var type in artifactsPerCharacterId[hero.SerialId].GroupBy(artifact => artifact.artifactType))
        {
            var stays = type.FirstOrDefault(artifact => known.Contains(artifact.serialId)) ?? type.First();
            kept.Add(stays.serialId);
            foreach (var other in type.Where(artifact => artifact != stays))
            {
                other.characterSerialId = 0;
                issues.Add(
                    $"Detaching {SetOf(other)} {other.artifactType} ({other.serialId}) from {hero.DisplayName}, keeping {SetOf(stays)} ({stays.serialId})");
            }
        }
        var list = hero.Data.equippedArtifacts ??= [];
        list.Clear();
        list.AddRange(kept);
        if (!known.SetEquals(kept))
            issues.Add($"Hero {hero.DisplayName} (sId: {hero.SerialId}) mismatching artifacts.Old: {string.Join(", ", known)}; New: {string.Join(", ", kept)}");
    }

    string? SetOf(ArtifactInstanceData artifact) => sets.GetSetData(artifact.artifactSetId)?.Name;
}
