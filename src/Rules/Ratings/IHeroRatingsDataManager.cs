namespace Game.Ratings;

/// How many votes each hero has got, as far as the game has heard.
public interface IHeroRatingsDataManager
{
    int GetRatingsCountForCharacter(int characterId);
    void UpdateRatingsCountForCharacter(int characterId, int count);
}
