using Game.Artifacts;
using Game.Characters;

namespace Game.Arena;

/// Somebody's party as the server keeps it: with all that it wore.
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
