using Game.Arena;
using Game.Characters;

namespace Game.Leaderboards;

/// Parties of other players, to be looked at in their cards. What they wear lies among the enemies' artifacts until Forget.
public sealed class OpponentPartyPreview(ICharacterFactory characters, OpponentArtifactEquipper gear)
{
    readonly List<int> lent = [];

    public sealed record Team(IReadOnlyList<ICharacter> party, ICharacter? dragon);

    /// Null for a party that wasn't sent. The characters use the sent records themselves, not copies.
    public Team? Show(TowersArenaCharacterPartyDto? sent)
    {
        if (sent?.characters == null) return null;
        List<CharacterData> heroes = [.. sent.characters.Select(hero => hero.extendedCharacter).OfType<CharacterData>()];
        gear.VerifyAndApplyPartyArtifacts(heroes, sent.artifacts ?? [], lent);
        return new([.. heroes.Select(hero => characters.CreateCharacter(hero, player: null))],
            sent.dragon?.extendedCharacter is { baseId: > 0 } dragon ? characters.CreateCharacter(dragon, player: null) : null);
    }

    public void Forget()
    {
        gear.Forget(lent);
        lent.Clear();
    }
}
