using Game.Characters;
using Game.Dragons;
using Game.Heroes.Card;
using Infrastructure.Signals;

namespace Game.Heroes.Lists;

/// Opens the details of a character from a list. The player can switch to the other characters there.
public sealed class CharacterCardOpener(IProjectContextSignalBus signals, HeroCardViewModel.Factory cards)
{
    /// Shows the details of a character. `listed` contains the characters to which the player can switch there. The default mode is for the player's own
    /// characters.
    public void Show(ICharacter character, IReadOnlyList<ICharacter> listed,
        CardViewMode mode = CardViewMode.Editable, IHeroCardInitialState? initialState = null)
    {
        if (character.IsDragon) signals.TryFire(new ShowDragonCardScreenSignal([.. listed], character, ForDragons(mode)));
        else signals.Fire(new HeroCardSignal(cards.Create(character, [.. listed.Where(other => !other.IsDragon)], mode, initialState)));
    }

    /// Shows the details of a character from the book of heroes. `listed` are the characters through which the player can page there.
    public void ShowPreview(ICharacter character, IReadOnlyList<ICharacter> listed)
        => signals.Fire(new HeroCardSignal(cards.Create(character, listed, CardViewMode.Tavern)));

    static DragonCardViewModel.ViewMode ForDragons(CardViewMode mode) => mode switch
    {
        CardViewMode.Editable or CardViewMode.Shards => DragonCardViewModel.ViewMode.Normal,
        CardViewMode.Tavern => DragonCardViewModel.ViewMode.MaximizedPreview,
        _ => DragonCardViewModel.ViewMode.ViewOnly,
    };
}
