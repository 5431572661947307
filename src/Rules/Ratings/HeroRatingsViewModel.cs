using Game.Analytics;
using Game.Campaign;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Dungeons;
using Game.Heroes.Card;
using Game.StaticData.Tables;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Waiting;

namespace Game.Ratings;

/// The ratings that players have given one hero. The local player's own ratings are collected and sent to the server together.
public sealed class HeroRatingsViewModel
{
    readonly Factory factory;
    readonly bool isEditable;

    HeroRatingsViewModel(Factory factory, ICharacter hero, bool isEditable, IReadOnlyList<HeroRatingItemViewModel> items)
        => (this.factory, Character, this.isEditable, Items) = (factory, hero, isEditable, items);

    public enum Progress { Loading, Loaded, Failed }

    public sealed record Factory(IHeroRatingsBackendServices Backend, IHeroRatingsDataManager Counts,
        IUnlockConditionsManager Unlocks, IAnalyticsManager Analytics,
        IDungeonNameProvider? Dungeons = null)
    {
        /// The task that sends the player's ratings of heroes to the server. Ratings are only loaded when it has completed, so that they include the new
        /// ones.
        internal Task Sending { get; set; } = Task.CompletedTask;

        public HeroRatingsViewModel Create(ICharacter hero, CardViewMode? viewMode) => new(this, hero, viewMode?.Shows(HeroCardOptions.Editing) == true,
        [
            .. from area in HeroRatingCategory.All
               let name = area.DisplayName(hero.Faction, Dungeons)
               where name is not null
               select new HeroRatingItemViewModel(area, name),
        ]);
    }

    public event Action? OnRefreshRequired;

    public ICharacter Character { get; }
    public IReadOnlyList<HeroRatingItemViewModel> Items { get; }
    public Progress State { get; private set; }
    public bool ShouldShowRateButton => isEditable;

    /// True if players can rate this character with stars. Only heroes can be rated, not dragons, bosses or other characters.
    public static bool IsRated(CharacterBaseData character) => character.type == CharacterTypes.CharacterTypeHero && character.faction.IsHeroesFaction();

    public bool CanRate(HeroRatingItemViewModel item) => isEditable && GetRefusalText(item) is null;

    /// The reason why the player can't rate the hero for this part of the game, such as the arena. Null if he can.
    public string? GetRefusalText(HeroRatingItemViewModel item)
        => !factory.Unlocks.IsUnlocked(UnlockItemType.RateHeroes)
            ? "HeroCard.Rating.UnlockAtPlayerLevel".Translate(("level", factory.Unlocks.GetUnlockLevel(UnlockItemType.RateHeroes)))
            : item.Area.Unlock is { } unlock && !factory.Unlocks.IsUnlocked(unlock) ? "HeroCard.Rating.UnlockFeature".Translate(("featureName", item.TitleText))
            : State == Progress.Loading ? "HeroCard.Rating.Loading".Translate()
            : State == Progress.Failed ? "HeroCard.Rating.Failed".Translate()
            : null;

    /// Loads the ratings that players have given to this hero. If the token is cancelled, the server's response is ignored.
    public async Task Load(CancellationToken token)
    {
        await factory.Sending;
        var answer = await factory.Backend.GetCharacterRatings(token, Character.BaseId);
        if (token.IsCancellationRequested) return;
        State = answer.IsOk ? Progress.Loaded : Progress.Failed;
        if (answer.IsOk) ShowRatings(answer.Value);
        OnRefreshRequired?.Invoke();
    }

    public void OnRated(HeroRatingItemViewModel item, int rating)
    {
        if (rating == item.UserRating || !CanRate(item)) return;
        var count = factory.Counts.GetRatingsCountForCharacter(Character.BaseId);
        factory.Counts.UpdateRatingsCountForCharacter(Character.BaseId, count + Math.Sign(rating) - Math.Sign(item.UserRating));
        item.Rate(rating);
        OnRefreshRequired?.Invoke();
    }

    public void SendVotes()
    {
        var votes = Items.Where(item => item.DidChangeRating).ToDictionary(item => item.Area.Feature, item => item.UserRating);
        foreach (var item in Items) item.DidChangeRating = false;
        if (votes.Count > 0) (factory.Sending = Send(votes)).Forget();
    }

    void ShowRatings(GetCharacterRatingsResponseDTO answer)
    {
        foreach (var item in Items) item.Show(answer);
        factory.Counts.UpdateRatingsCountForCharacter(Character.BaseId, answer.ratings?.Values.Sum(categoryRating => categoryRating.raters) ?? 0);
        factory.Analytics.ReportViewHeroRatings(Character, Items.Count(item => item.Raters > 0), Items.Any(CanRate), isEditable);
    }

    async Task Send(Dictionary<HeroRatingFeature, int> votes)
    {
        if (!(await factory.Backend.VoteCharacterRatings(CancellationToken.None, Character.BaseId, votes)).IsOk) return;
        foreach (var (feature, rating) in votes) factory.Analytics.ReportCharacterRating(Character.BaseId, Character.UnLocalizedDisplayName, feature, rating);
    }
}
