using Game.Arena;
using Game.Characters;

namespace Game.Leaderboards;

/// Creates characters from other players' parties so that the player can view their details. Their artifacts are stored with those of the enemies until
/// Forget is called.
public sealed class OpponentPartyFactory(ICharacterFactory characters, OpponentArtifactEquipper equipper)
{
    readonly List<int> temporaryIds = [];

    public sealed record Team(IReadOnlyList<ICharacter> party, ICharacter? dragon);

    /// Creates the characters of another player's party. Null if no party was sent. The characters use the sent data objects themselves, not copies.
    public Team? Show(TowersArenaCharacterPartyDto? sent)
    {
        if (sent?.characters == null) return null;
        List<CharacterData> heroes = [.. sent.characters.Select(hero => hero.extendedCharacter).OfType<CharacterData>()];
        equipper.VerifyAndApplyPartyArtifacts(heroes, sent.artifacts ?? [], temporaryIds);
        return new([.. heroes.Select(hero => characters.CreateCharacter(hero, player: null))],
            sent.dragon?.extendedCharacter is { baseId: > 0 } dragon ? characters.CreateCharacter(dragon, player: null) : null);
    }

    public void Forget()
    {
        equipper.Forget(temporaryIds);
        temporaryIds.Clear();
    }
}
