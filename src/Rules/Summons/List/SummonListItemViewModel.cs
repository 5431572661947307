/*
 * Builds the entries of the list of summons. Create works out which character an event or the
 * configuration features, picks up to three heroes to show and counts the affordable summons, then
 * passes these to the private constructor. GetPanelState decides both which character Create looks
 * up and what State returns. State follows the summon on each read, while the characters and the
 * count stay as they were at creation.
 */
using Game.Characters;
using Game.Players;
using Game.Players.Seasons;
using Game.Rewards;
using Infrastructure.Logging;

namespace Game.Summons.List;

/// An entry in the list of summons, with the characters shown on it.
public sealed class SummonListItemViewModel
{
    public const int CHAR_COUNT_TO_DISPLAY = 3;

    public enum PanelState { Regular, BoostedEventWithFeaturedHero, HighlightedHero, BoostedEvent, UIFeaturedCharacter }

    SummonListItemViewModel(SummonInstanceData summon, ICharacter? featured, IReadOnlyList<ICharacter> charactersToDisplay, int possibleSummonsCount)
        => (Summon, FeaturedCharacter, CharactersToDisplay, PossibleSummonsCount) = (summon, featured, charactersToDisplay, possibleSummonsCount);

    public sealed class Factory(IPlayerSummonManager summonManager, ISeasonManager seasonManager,
        ICharacterFactory characterFactory, ILocalPlayerProvider players)
    {
        /// <summary>
        /// Dragon summons skip SelectCharacters, which accepts only rewards of type hero and would
        /// report their absence as an error.
        /// </summary>
        public SummonListItemViewModel Create(SummonInstanceData summon) => new(
            summon, FindFeatured(summon), summon.IsDragonSummon ? [] : [.. SelectCharacters(summon).Take(CHAR_COUNT_TO_DISPLAY)],
            summonManager.CountPossibleSummons(summon.Config));

        ICharacter? FindFeatured(SummonInstanceData summon) => GetPanelState(summon) switch
        {
            PanelState.BoostedEventWithFeaturedHero => Preview(summon.FeaturedHero?.id ?? 0),
            PanelState.UIFeaturedCharacter => Preview(summon.Config.uiFeaturedCharacterId),
            _ => null,
        };

        /// <summary>
        /// A missing character is reported but not fatal: the entry is created without a featured
        /// character. Id 0 comes from an event whose FeaturedHero is null.
        /// </summary>
        ICharacter? Preview(int id)
        {
            var character = characterFactory.CreateCharacterForPreviewAgnostic(id);
            if (character is null) VududuzLogger.LogReportedError("Expecting featured hero but got null");
            return character;
        }

        /// The characters that the list of summons shows with a summon: heroes of the game's current season first, then other possible ones.
        IEnumerable<ICharacter> SelectCharacters(SummonInstanceData summon)
        {
            HashSet<int> possible = [.. (summonManager.GetPossibleRewards(summon).rewardProbabilities ?? [])
                .Select(entry => entry.playerReward).OfType<PlayerReward>()
                .Where(reward => reward.rewardType == RewardType.hero).Select(reward => reward.itemId)];
            if (possible.Count == 0)
            {
                VududuzLogger.LogReportedError($"Couldn't find heroes in summon config ({summon.Config.displayNameLocKey})");
                return [];
            }
            int[] allowedHeroIds = [.. (seasonManager.CurrentSeason?.SummonAllowedHeroes ?? []).Where(possible.Contains).Distinct()];
            // Seasonal heroes take the first places, and as many are skipped among the others.
            // With one seasonal hero and three to display, one is skipped and two follow, which
            // makes three. Create takes just three from this lazy sequence, so further seasonal
            // characters aren't created.
            return allowedHeroIds.Select(id => characterFactory.CreateCharacter(id, level: 1, players.LocalPlayer, rank: 1,
                ascensionLevel: 0, shouldCacheStats: false))
                .Concat(summonManager.GetHeroesToDisplay(summon).Skip(allowedHeroIds.Length)
                    .Select(reward => characterFactory.CreateCharacterFromReward(reward, players.LocalPlayer)).OfType<ICharacter>());
        }
    }

    public SummonInstanceData Summon { get; }
    public IReadOnlyList<ICharacter> CharactersToDisplay { get; }

    /// The hero featured by the event or by the summon itself. Null if there is none.
    public ICharacter? FeaturedCharacter { get; }

    /// The number of summons that the player can afford.
    public int PossibleSummonsCount { get; }

    public PanelState State => GetPanelState(Summon);

    /// <summary>
    /// The first match wins, so a boosted event takes precedence over the configured modes. A
    /// summon with display mode Single and uiFeaturedCharacterId 12 becomes HighlightedHero, for
    /// which FindFeatured returns null.
    /// </summary>
    static PanelState GetPanelState(SummonInstanceData summon) => summon switch
    {
        { featuredSummonEventData: { IsBoostedEvent: true } activeEvent } =>
            activeEvent.IsFeaturedHero ? PanelState.BoostedEventWithFeaturedHero : PanelState.BoostedEvent,
        { Config.predefinedCharactersDisplayMode: PredefinedCharactersDisplayMode.Single } => PanelState.HighlightedHero,
        { Config.uiFeaturedCharacterId: >= 1 } => PanelState.UIFeaturedCharacter,
        _ => PanelState.Regular,
    };
}
