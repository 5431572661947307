using Game.Characters;
using Game.Dragons;
using Infrastructure.Signals;

namespace Game.Heroes.Lists;

/// The way from a list to the card of one of its characters, which turns through the others.
public sealed class CharacterCards(IProjectContextSignalBus signals)
{
    /// One of the player's own, who can be made stronger there.
    public void Show(ICharacter character, IReadOnlyList<ICharacter> listed, bool togglesMainBar = false)
    {
        if (character.IsDragon) signals.TryFire(new ShowDragonCardScreenSignal([.. listed], character));
        else ShowPreview(character, listed);
    }

    /// A page of the book.
    public void ShowPreview(ICharacter character, IReadOnlyList<ICharacter> listed)
        => signals.Fire(new HeroCardSignal(new([.. listed.Select(HeroDetails.Preview)], listed.ToList().IndexOf(character))));
}
