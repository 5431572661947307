/*
 * Shows labels above characters and lists the areas of the visible figures. Labels pass through
 * Labelled, which drops them in instant battles or if there is no figure, and then wait as
 * callbacks in the figure's queueEmitter, which supplies the place when it runs them. An effect
 * that belongs to a label is started in the same callback, so that both appear together.
 */
using Game.Battles.Visuals;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Statuses;
using Infrastructure.Logging;
using SkiaSharp;

namespace Game.Battles.Board;

/// The part of the battle map that shows texts and numbers above the characters.
public sealed partial class BattleMapVisuals
{
    /// <summary>
    /// Evaluated anew at each enumeration, so it follows the current figures. drawnCharacterObjects
    /// must not gain entries meanwhile.
    /// </summary>
    public IEnumerable<SKRect> Faces => VisibleCharacters.Select(visuals => visuals.Face);

    /// The areas of the visible characters, from feet to face.
    public IEnumerable<SKRect> Bodies => VisibleCharacters.Select(visuals => visuals.Body);

    IEnumerable<HeroVisuals> VisibleCharacters => drawnCharacterObjects.Values.Where(visuals => visuals is { IsVisible: true, Avatar: not null });

    public void AnimateCharacterLabel(ICharacter character, HeroBattleLabelType labelType, int amount = 0, int imageAmount = 0, string? effect = null)
    {
        if (Labelled(character) is not { } visuals) return;
        // The arguments are captured here, so each queued label keeps the values of its own call,
        // however late it is shown.
        visuals.queueEmitter.Enqueue(place =>
        {
            visuals.HeroAnimations.PlayVfx(effect);
            floatingLabelHeroWrapper.LoadLabelForType(place, labelType, amount, imageAmount);
        });
    }

    public void AnimateCharacterAbilityLabel(ICharacter character, CharacterAbilityBase ability)
        => Labelled(character)?.queueEmitter.Enqueue(place => floatingLabelHeroWrapper.LoadLabelForAbility(place, ability));

    public void AnimateCharacterStatusLabel(ICharacter character, CharacterStatusBaseData status, StatusAdditionResult result)
    {
        switch (result)
        {
            case StatusAdditionResult.Added:
                AnimateAddedStatus(character, status);
                break;
            case StatusAdditionResult.Existing:
                break;
            case StatusAdditionResult.Blocked or StatusAdditionResult.BlockedByBlockStatus:
                AnimateCharacterLabel(character, HeroBattleLabelType.Blocked);
                break;
            case StatusAdditionResult.Immune:
                // Names the trait that grants the immunity. Without a matching trait, no label
                // appears.
                if (GetAbilityByImmunity(character, status) is { } trait) AnimateCharacterAbilityLabel(character, trait);
                break;
            case StatusAdditionResult.Overshadowed:
                // Every effect type other than Buff gets the label for debuffs.
                var isBuff = status.EffectType == CharacterStatusBaseData.StatusEffectType.Buff;
                AnimateCharacterLabel(character, isBuff ? HeroBattleLabelType.BuffOvershadowed : HeroBattleLabelType.DebuffOvershadowed);
                break;
            default:
                // A result without a case of its own is only logged, so that the battle goes on
                // without a label.
                VududuzLogger.LogWarning($"Unhandled status addition result: {result}");
                break;
        }
    }

    /// Shows the label of a new status. Statuses without an effect have none.
    void AnimateAddedStatus(ICharacter character, CharacterStatusBaseData status)
    {
        // The effect is checked first, so a status without one never causes an error about a
        // missing figure.
        if (status.OnStatusReceivedVFXRef is not { } effect || Labelled(character) is not { } visuals) return;
        visuals.queueEmitter.Enqueue(place =>
        {
            visuals.HeroAnimations.PlayVfx(effect, status.OverrideOnStatusReceivedVFXPos);
            floatingLabelHeroWrapper.LoadLabelForStatus(place, status);
        });
    }

    /// The character's visuals, or null during instant battles, which show no labels.
    HeroVisuals? Labelled(ICharacter character) => State.IsInstantBattle ? null : GetCharacterVisuals(character);

    /// <summary>
    /// Compares display names, not objects, so statuses with the same name share an immunity. If
    /// two traits match, the first one is returned.
    /// </summary>
    static CharacterAbilityBase? GetAbilityByImmunity(ICharacter character, CharacterStatusBaseData status)
        => character.ContextData.AllCharacterTraits
            .FirstOrDefault(trait => trait.BaseData.StatusImmunities.Any(immunity => immunity.DisplayName == status.DisplayName));
}
