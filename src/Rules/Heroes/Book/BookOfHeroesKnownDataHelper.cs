/*
 * Tracks which pages of the book are still unopened and pays gold for opening one. The state lives
 * in the local player's knownHeroes, whose wasRevealed flags are read afresh by each query, so
 * nothing is cached here. Initialize must run first, or changes reported by the player never reach
 * listeners of OnUncollectedHeroesChanged.
 */
using Game.Characters;
using Game.Characters.Definitions;
using Game.Players;
using Game.Rewards;
using Game.Saves;
using Game.StaticData;
using Infrastructure.Wiring;

namespace Game.Heroes.Book;

/// Manages new pages of the book. Only counts characters with a page, since the saved data also contain dragons, whose badge could never be removed.
public sealed class BookOfHeroesKnownDataHelper(ILocalPlayerProvider players, ISaveGameService saves) : IBookOfHeroesKnownDataHelper, IInitializable
{
    public event Action? OnUncollectedHeroesChanged;

    public bool HasUncollectedBosses => Uncollected.Any(BookOfHeroes.IsBossWithPage);

    /// <summary>
    /// Empty without a local player. The page filter is left to the callers, which pass the
    /// predicates of BookOfHeroes.
    /// </summary>
    IEnumerable<CharacterBaseData> Uncollected =>
        from known in players.LocalPlayer?.data.knownHeroes ?? []
        where !known.wasRevealed
        select DataLoader.GetCharactersBaseDataByID(known.id) into definition
        where definition.IsSupported
        select definition;

    public void Initialize() => players.RunWhenLocalPlayerReady(player =>
    {
        player.onNewKnownCharacter += _ => OnUncollectedHeroesChanged?.Invoke();
        player.onKnownCharacterCollected += _ => OnUncollectedHeroesChanged?.Invoke();
    });

    public bool HasUncollectedHeroes() => Uncollected.Any(BookOfHeroes.IsHeroWithPage);
    public bool HasUncollectedHeroes(CharacterFaction faction) => Uncollected.Any(hero => BookOfHeroes.IsHeroWithPage(hero) && hero.faction == faction);

    public void MarkNewKnownBosses(IEnumerable<ICharacter> defeatedCharacters)
    {
        foreach (var boss in defeatedCharacters.Where(one => one.Type == CharacterTypes.CharacterTypeBoss))
            players.LocalPlayer?.AddKnownCharacter(boss, level: 1, isOwned: false, shouldHandleInflatedCharacter: true);
    }

    public PlayerReward GetRevealReward(ICharacter character)
        => new(RewardType.gold, DataLoader.GameEconomyData.bookOfHeroesData.GoldForCharacterReveal(character.Type, character.Rarity));

    public PlayerReward? Reveal(ICharacter character)
    {
        // A missing player, a character without an entry and an already revealed page all end
        // here, before any gold is paid.
        if (players.LocalPlayer is not { } player || player.data.knownHeroes.Find(known => known.id == character.BaseId) is not { wasRevealed: false } page)
            return null;
        // Stays open until the method returns, so marking the page and paying its gold fall within
        // one transaction.
        using var _ = saves.BeginTransaction();
        var reward = GetRevealReward(character);
        player.HandleKnownCharacterCollected(page);
        player.CollectReward(reward, new GameSource("BookOfHeroes"));
        return reward;
    }
}
