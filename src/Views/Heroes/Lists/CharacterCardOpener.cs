using Game.Characters;
using Game.Dragons;
using Game.Heroes.Card;
using Infrastructure.Signals;

namespace Game.Heroes.Lists;

/// The way from a list to the card of one of its characters, which turns through the others. Dragons have a card of their own.
public sealed class CharacterCardOpener(IProjectContextSignalBus signals, HeroCardViewModel.Factory cards)
{
    /// The player's own, unless another mode is named.
    public void Show(ICharacter character, IReadOnlyList<ICharacter> listed,
        CardViewMode mode = CardViewMode.Editable, IHeroCardInitialState? initialState = null)
    {
        if (character.IsDragon) signals.TryFire(new ShowDragonCardScreenSignal([.. listed], character, ForDragons(mode)));
        else signals.Fire(new HeroCardSignal(cards.Create(character, [.. listed.Where(other => !other.IsDragon)], mode, initialState)));
    }

    /// A page of the book.
    public void ShowPreview(ICharacter character, IReadOnlyList<ICharacter> listed)
        => signals.Fire(new HeroCardSignal(cards.Create(character, listed, CardViewMode.Tavern)));

    static DragonCardViewModel.ViewMode ForDragons(CardViewMode mode) => mode switch
    {
        CardViewMode.Editable or CardViewMode.Shards => DragonCardViewModel.ViewMode.Normal,
        CardViewMode.Tavern => DragonCardViewModel.ViewMode.MaximizedPreview,
        _ => DragonCardViewModel.ViewMode.ViewOnly,
    };
}
