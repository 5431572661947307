/*
 * Equips the strongest heroes of a test household and fills its bag, all scaled by the day in
 * Pace. Grow works in stages: worn pieces, spare pieces, then glyphs and accessories from
 * DaysToGlyphs on. The local function Make creates each piece and hands it to the player.
 */
using Game.Artifacts;
using Infrastructure.Chance;
using Tests.Players;

namespace Tests.Artifacts;

/// The best five heroes wear artifacts of that day's strength, and the inventory contains at least as many more. Glyphs come last.
sealed class GrownArtifacts : IGrownShare
{
    const int DaysToGlyphs = 15;

    /// After the army has been created.
    public int Order => 5;

    public void Grow(Household home, Pace pace)
    {
        var (artifacts, sets) = (home.Get<IPlayerArtifactsManager>(), home.Get<IArtifactDataProvider>());
        // The first matching bound wins, so day 29 gives rank 1 and level 8, and day 30 gives rank
        // 2.
        var (rank, level) = pace.Day switch { < 7 => (1, 3), < 30 => (1, 8), < 180 => (2, 8), _ => (5, 12) };
        // Seeded with the day, so the same day brings the same rolls.
        using var randomScope = GameRandom.ScopedOverride(pace.Day);
        // Sorting finishes before the first hero is dressed, so the power gained from gear does
        // not change the choice. The index also picks the set, which gives a hero six pieces of
        // one set.
        foreach (var (index, hero) in home.Player.AllCharacters.Where(hero => !hero.IsDragon).OrderByDescending(hero => hero.Power).Take(5).Index())
            foreach (var type in ArtifactTypeExtensions.AllValidArtifactValues)
            {
                var piece = Make(type, setPlace: index, rank, hammers: index % 3);
                while (piece.level < level) artifacts.UpgradeArtifact(piece);
                artifacts.EquipArtifact(hero, piece);
            }
        // Day 30 gives 72 spare pieces, and from day 60 on it stays at 132.
        for (var i = 0; i < 12 + 2 * Math.Min(pace.Day, 60); i++)
            Make(ArtifactTypeExtensions.AllValidArtifactValues[i % 6], setPlace: i / 4, Math.Max(1, rank - i % 3), hammers: i % 7 == 0 ? 2 : 0);
        if (pace.Day < DaysToGlyphs) return;
        foreach (var type in GlyphTypeExtensions.AllValidGlyphTypes)
            for (var glyphRank = 1; glyphRank <= rank; glyphRank++) home.Get<IPlayerGlyphsManager>().AddGlyph(type, glyphRank, 3);
        foreach (var (i, type) in ArtifactTypeExtensions.AllValidAccessoryValues.Index()) Make(type, setPlace: i, rank, hammers: 1);

        ArtifactInstanceData Make(ArtifactType type, int setPlace, int pieceRank, int hammers)
        {
            var possible = type.IsOfSetType(ArtifactSetType.Artifacts) ? sets.AllArtifactSets : sets.AllAccessorySets;
            // The place wraps around: place 7 among 5 sets takes index 2. Without sets the id is
            // 0.
            var piece = artifacts.CreateNewArtifact(possible.Count == 0 ? 0 : possible[setPlace % possible.Count].Id, type, pieceRank, hammers);
            artifacts.AddArtifactToPlayer(piece, new("Grown"));
            return piece;
        }
    }
}
