/*
 * Translates between the artifact modifiers and the pairs of modifier type and operation that
 * characters use. One switch gives the type, and the operation follows from the position in the
 * enum. The way back searches AllValidValues with these two methods, so a new modifier needs only
 * a correct forward translation.
 */
using Game.Characters;
using static Game.Characters.CharacterModifier;

namespace Game.Artifacts;

/// Tells which stat an artifact's modifier changes, and whether it adds to the stat or multiplies it. Resistance is no longer used.
public static class ArtifactModifierExtensions
{
    public static readonly IReadOnlyList<ArtifactModifier> AllValidValues =
        [.. Enum.GetValues<ArtifactModifier>().Where(modifier => modifier is not (ArtifactModifier.AddResistance or ArtifactModifier.MultiplyResistance))];

    /// <summary>
    /// The Add and Multiply forms of a stat share one type, so the type alone doesn't identify a
    /// modifier. The resistance modifiers end in the exception.
    /// </summary>
    public static ModifierType ToCharacterModifierType(this ArtifactModifier self) => self switch
    {
        ArtifactModifier.AddAttack or ArtifactModifier.MultiplyAttack => ModifierType.ModifyAttack,
        ArtifactModifier.AddHealth or ArtifactModifier.MultiplyHealth => ModifierType.ModifyMaxHealth,
        ArtifactModifier.AddDefense or ArtifactModifier.MultiplyDefense => ModifierType.ModifyDefense,
        ArtifactModifier.AddBlockDamage or ArtifactModifier.MultiplyBlockDamage => ModifierType.ModifyBlockDamage,
        ArtifactModifier.AddBlockRate or ArtifactModifier.MultiplyBlockRate => ModifierType.ModifyBlockRate,
        ArtifactModifier.AddCriticalDamage or ArtifactModifier.MultiplyCriticalDamage => ModifierType.ModifyCriticalDamage,
        ArtifactModifier.AddCriticalRate or ArtifactModifier.MultiplyCriticalRate => ModifierType.ModifyCriticalRate,
        ArtifactModifier.AddPierce => ModifierType.ModifyPierce,
        ArtifactModifier.AddShieldEfficiency => ModifierType.ModifyShieldDamageReduction,
        _ => throw new ArgumentOutOfRangeException(nameof(self), self, null),
    };

    /// <summary>
    /// Relies on the order of the enum: up to MultiplyCriticalRate (15), Add values are even and
    /// Multiply values odd. AddDefense is 4 and MultiplyDefense 5. From AddPierce (16) on there are
    /// no pairs, and without that check AddShieldEfficiency (17) would count as Multiply. Inserting
    /// a single value before AddPierce would swap the operations of those after it.
    /// </summary>
    public static ModifyOperationType ToCharacterModifierOperationType(this ArtifactModifier self) =>
        !AllValidValues.Contains(self) ? throw new ArgumentOutOfRangeException(nameof(self), self, null)
        : self < ArtifactModifier.AddPierce && (int)self % 2 == 1 ? ModifyOperationType.Multiply : ModifyOperationType.Add;

    public static ArtifactModifier GetFromCharacterModifier(ModifierType modifierType, ModifyOperationType operation)
    {
        foreach (var modifier in AllValidValues)
            if (modifier.ToCharacterModifierType() == modifierType && modifier.ToCharacterModifierOperationType() == operation) return modifier;
        // Also reached when the type is known but not with this operation, such as ModifyPierce
        // with Multiply.
        throw new ArgumentOutOfRangeException(nameof(modifierType), modifierType, null);
    }

    public static ArtifactModifier GetFromCharacterModifier(this CharacterModifier characterModifier) =>
        GetFromCharacterModifier(characterModifier.ModifierType, characterModifier.OperationType);

    /// <summary>
    /// Throws for the resistance modifiers instead of returning false, because the type is
    /// translated before it is compared.
    /// </summary>
    public static bool IsOfKind(this CharacterModifier characterModifier, ArtifactModifier artifactModifier) =>
        characterModifier.ModifierType == artifactModifier.ToCharacterModifierType()
            && characterModifier.OperationType == artifactModifier.ToCharacterModifierOperationType();
}
