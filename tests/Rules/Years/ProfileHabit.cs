/*
 * Takes the first of the strongest heroes and uses it for both the avatar and the ratings; the
 * gift codes depend only on the day. With no heroes the whole visit is skipped, gift included.
 */
using Game.Characters;
using Game.Cloud;
using Game.Heroes.Card;
using Game.Profiles;
using Game.Ratings;

namespace Tests.Years;

/// Uses the best hero as avatar, rates him once a week, and enters one of the public gift codes per day.
sealed class ProfileHabit : Habit
{
    const int BestRating = 5;

    public override int Order => 90;

    public override void Visit(Lord lord)
    {
        if (lord.Strongest is not [var best, ..]) return;
        var avatars = lord.Get<IPlayerAvatarSelectionManager>();
        if (avatars.GetSelectedCharacterData().id != best.BaseId && avatars.AvailableCharacterIds.Contains(best.BaseId)) lord.Manor.Do(() => avatars.UpdateSelectedCharacter(best.BaseId));
        // Day 1 takes the code at index 0. The count of redeemed codes stops later visits of the
        // same day from entering it again, and past the end of the table there is no gift.
        if (lord.Get<PromoCodeTable>().Codes.ElementAtOrDefault(lord.Day - 1) is { } gift && lord.Data.redeemedPromoCodes.Count < lord.Day) lord.Manor.Run(() => lord.Get<PromoCodeRedeemer>().Redeem(gift.Code));
        if (lord.Day % 7 == 0) Praise(lord, best);
    }

    static void Praise(Lord lord, ICharacter hero)
    {
        var ratings = lord.Get<HeroRatingsViewModel.Factory>().Create(hero, CardViewMode.Editable);
        // Items is read only after loading has finished.
        lord.Manor.Run(() => ratings.Load(default));
        lord.Manor.Do(() =>
        {
            ratings.OnRated(ratings.Items[0], BestRating);
            ratings.SendVotes();
        });
    }
}
