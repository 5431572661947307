using Game.Artifacts;
using Game.Characters;
using Game.StaticData;
using Game.TowersArena;

namespace Game.StageLeaderboards;

/// Parties of other players, to be looked at in their cards. What they wear lies among the enemies' artifacts until Forget.
public sealed class ShownParties(ICharacterFactory characters, IEnemiesArtifactsManager enemiesArtifactsManager, IArtifactDataProvider artifactDataProvider)
{
    readonly List<int> lent = [];

    public sealed record Team(IReadOnlyList<ICharacter> party, ICharacter? dragon);

    /// Null where nobody is in it. It takes the records over.
    public Team? Show(TowersArenaCharacterPartyDto? sent)
    {
        if (sent?.characters == null) return null;
        List<CharacterData> heroes = [.. sent.characters.Select(hero => hero.extendedCharacter).OfType<CharacterData>()];
        ApplyPartyArtifacts(heroes, sent.artifacts ?? []);
        return new([.. heroes.Select(hero => characters.CreateCharacter(hero, player: null))],
            sent.dragon?.extendedCharacter is { baseId: > 0 } dragon ? characters.CreateCharacter(dragon, player: null) : null);
    }

    public void Forget()
    {
        foreach (var serialId in lent) enemiesArtifactsManager.DeleteEnemyArtifact(serialId);
        lent.Clear();
    }

    /// Their numbers are those of another save: each gets a new one here.
    void ApplyPartyArtifacts(IReadOnlyList<CharacterData> heroes, IReadOnlyList<ArtifactInstanceData> artifacts)
    {
        foreach (var hero in heroes) hero.equippedArtifacts = [];
        foreach (var artifact in artifacts)
        {
            if (artifactDataProvider.GetSetData(artifact.artifactSetId) is not { Availability: DataAvailability.Available }) continue;
            var owner = artifact.characterSerialId;
            artifact.serialId = 0;
            enemiesArtifactsManager.AddArtifactToEnemies(artifact);
            lent.Add(artifact.serialId);
            foreach (var hero in heroes.Where(hero => hero.serialId == owner)) hero.equippedArtifacts!.Add(artifact.serialId);
            artifact.characterSerialId = 0;
        }
        foreach (var hero in heroes) hero.serialId = 0;
    }
}
