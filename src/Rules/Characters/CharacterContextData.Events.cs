using Game.Battles.Triggers;
using Game.Characters.Abilities;

namespace Game.Characters;

public sealed partial class CharacterContextData
{
    UInt128? awaitedEvents;

    /// The kinds of events to which the character may react. Effects that have ended may still be included.
    public UInt128 AwaitedEvents
    {
        get
        {
            return awaitedEvents ??= Of(CharacterTalents) | Of(CharacterTraits) | Of(CharacterAbilities) | Of(CharacterStatuses);

            static UInt128 Of<T>(List<T> effects) where T : CharacterAbilityBase
            {
                var kinds = UInt128.Zero;
                foreach (var effect in effects) if (effect.Trigger is { } trigger) kinds |= trigger.Kinds;
                return kinds;
            }
        }
    }

    public bool ListensTo(TriggerTypeMask kind) => (AwaitedEvents & kind.Bit) != 0;

    void InvalidateListeners()
    {
        awaitedEvents = null;
        Battle?.Listeners.Invalidate();
    }
}
