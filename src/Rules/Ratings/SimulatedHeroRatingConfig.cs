using Game.StaticData.Tables;
using Infrastructure.Content;

namespace Game.Ratings;

/// How simulated players rate heroes: a base value for each rarity, and bonuses or penalties for each role in each area of the game, such as the arena. All
/// values are stars.
[Table("ratings/advice.json")]
public sealed class SimulatedHeroRatingConfig
{
    public PerRarityData<float> Rarities { get; init; } = new();
    public IReadOnlyList<Fit> Fits { get; init; } = [];

    public sealed class Fit
    {
        public IReadOnlyList<HeroRatingFeature> Areas { get; init; } = [];
        public PerCharacterRoleData<float> Roles { get; init; } = new();
    }
}

sealed class SimulatedRatingValidator(SimulatedHeroRatingConfig config) : IContentValidator
{
    public IEnumerable<string> Mistakes()
        => from area in HeroRatingCategory.All
           where config.Fits.Count > 0 && config.Fits.Count(fit => fit.Areas.Contains(area.Feature)) != 1
           select $"ratings/advice.json: {area.Feature} has to stand in exactly one row";
}
