using Game.Characters.Definitions;
using Game.StaticData;
using Infrastructure.Cloud;

namespace Game.Ratings;

sealed class DeservedHeroRatingProvider(SimulatedHeroRatingConfig advice, IGameStaticDataContainer content) : IDeservedHeroRatingProvider
{
    public IReadOnlyDictionary<int, IReadOnlyDictionary<int, float>> Scores
        => field ??= content.CharactersBaseData.InitializedCharactersBaseDatas.Where(HeroRatingsViewModel.IsRated).ToDictionary(hero => hero.id, ScoresOf);

    IReadOnlyDictionary<int, float> ScoresOf(CharacterBaseData hero) => HeroRatingCategory.All.ToDictionary(area => (int)area.Feature,
        area => advice.Rarities[hero.Rarity] + (advice.Fits.FirstOrDefault(fit => fit.Areas.Contains(area.Feature))?.Roles[hero.Role] ?? 0));
}
