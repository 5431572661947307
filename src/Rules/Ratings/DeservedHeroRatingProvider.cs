/*
 * Computes a score for each rated hero in each rating category from his rarity and role, once on
 * first access.
 */
using Game.Characters.Definitions;
using Game.StaticData;
using Infrastructure.Cloud;

namespace Game.Ratings;

sealed class DeservedHeroRatingProvider(SimulatedHeroRatingConfig config, IGameStaticDataContainer content) : IDeservedHeroRatingProvider
{
    public IReadOnlyDictionary<int, IReadOnlyDictionary<int, float>> Scores
        => field ??= content.CharactersBaseData.InitializedCharactersBaseDatas.Where(HeroRatingsViewModel.IsRated).ToDictionary(hero => hero.id, ScoresOf);

    /// <summary>
    /// The first fit that contains the area counts: a rarity value of 3 and a role value of 0.5
    /// give 3.5, and without a fit it stays 3.
    /// </summary>
    IReadOnlyDictionary<int, float> ScoresOf(CharacterBaseData hero) => HeroRatingCategory.All.ToDictionary(category => (int)category.Feature,
        category => config.Rarities[hero.Rarity] + (config.Fits.FirstOrDefault(fit => fit.Areas.Contains(category.Feature))?.Roles[hero.Role] ?? 0));
}
