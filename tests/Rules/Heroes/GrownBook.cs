using Game.Campaign;
using Game.Characters;
using Game.Heroes.Book;
using Tests.Players;

namespace Tests.Heroes;

/// The bosses of all completed episodes have their pages. All except for the last two have been read.
sealed class GrownBook : IGrownShare
{
    public void Grow(Household home, Pace pace)
    {
        var episode = pace.Campaign.Difficulty == SagaDifficulty.Normal ? pace.Campaign.Episode : int.MaxValue;
        var bosses = home.Get<BookOfHeroes>().GetBossesData().Select(page => page.characterBaseData).Where(boss => boss.faction.ToCampaignEpisodeNumber() < episode);
        home.Get<IBookOfHeroesKnownDataHelper>().MarkNewKnownBosses(bosses.Select(boss => home.Get<ICharacterFactory>().CreateCharacterForPreview(boss.id, isDragon: false)));
        foreach (var page in home.Player.data.knownHeroes.SkipLast(2)) home.Player.HandleKnownCharacterCollected(page);
    }
}
