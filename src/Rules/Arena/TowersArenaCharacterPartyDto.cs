using Game.Artifacts;
using Game.Characters;

namespace Game.Arena;

/// Another player's party, with its artifacts, as stored by the server.
public sealed class TowersArenaCharacterPartyDto
{
    public int power;
    public List<TowersArenaCharacterDto>? characters;
    public TowersArenaCharacterDto? dragon;
    public List<PotentialStatus>? globalStatuses;
    public List<ArtifactInstanceData>? artifacts;
}

public sealed class TowersArenaCharacterDto
{
    public CharacterData? extendedCharacter;
}
