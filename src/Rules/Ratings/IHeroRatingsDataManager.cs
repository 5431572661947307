namespace Game.Ratings;

/// The number of ratings for each hero, as last received from the server.
public interface IHeroRatingsDataManager
{
    int GetRatingsCountForCharacter(int characterId);
    void UpdateRatingsCountForCharacter(int characterId, int count);
}
