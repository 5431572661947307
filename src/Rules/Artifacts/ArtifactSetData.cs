using Game.Characters.Statuses;

namespace Game.Artifacts;

/// Artifacts that belong together. Whoever wears enough of them has the bonus, after which the set is named.
public sealed record ArtifactSetData(int Id, int PieceCount, CharacterStatusBaseData BonusStatus, string Sprite)
{
    public string LocalizedName => BonusStatus.LocalizedName;
}
