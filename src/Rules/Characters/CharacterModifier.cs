using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using MemoryPack;

namespace Game.Characters;

/// A modification of one stat, as used by artifacts, statuses, traits, auras and growth.
[MemoryPackable(GenerateType.VersionTolerant)]
public sealed partial class CharacterModifier(ModifierType characterModifierType, CharacterModifier.ModifyOperationType modifyOperationType, float value)
    : IParsable<CharacterModifier>
{
    public enum ModifyOperationType { Add, Multiply, Set }

    /// With Product, two bonuses of 10 % make 21 %; with Sum, 20 %.
    public enum MultiplyType { Product, Sum }

    /// The length of an array with one element for each modifier type.
    public static readonly int TypesCount = (int)Enum.GetValues<ModifierType>().Max() + 1;

    [MemoryPackOrder(0), MemoryPackInclude] ModifierType characterModifierType = characterModifierType;
    [MemoryPackOrder(1), MemoryPackInclude] ModifyOperationType modifyOperationType = modifyOperationType;
    [MemoryPackOrder(2), MemoryPackInclude] float value = value;

    [MemoryPackIgnore] public ModifierType ModifierType => characterModifierType;
    [MemoryPackIgnore] public ModifyOperationType OperationType => modifyOperationType;
    [MemoryPackIgnore] public float Value => value;

    /// How many other modifiers were merged into this one, to be shown together.
    [MemoryPackIgnore] public float Upgrades { get; set; }

    public void UpdateValue(float newValue) => value = newValue;

    public void CopyFrom(CharacterModifier other) =>
        (characterModifierType, modifyOperationType, value, Upgrades) = (other.characterModifierType, other.modifyOperationType, other.value, 0);

    public bool IsSimilarTo(CharacterModifier other) =>
        characterModifierType == other.characterModifierType && modifyOperationType == other.modifyOperationType;

    public void AddSimilarModifier(CharacterModifier other)
    {
        if (IsSimilarTo(other)) value += modifyOperationType == ModifyOperationType.Multiply ? other.value - 1 : other.value;
    }

    public int GetValueAsRoundedPercentage() => (int)MathF.Round(modifyOperationType == ModifyOperationType.Add ? value : (value - 1) * 100);

    public static CharacterModifier Parse(string text, IFormatProvider? provider) =>
        TryParse(text, provider, out var modifier) ? modifier : throw new FormatException($"No modifier: {text}");

    /// Reads texts such as "ModifyAttack * 1.2", "ModifyPierce + 10" or "ModifyBlockRate = 0". A modifier without a value is only a name.
    /// Only whole numbers can be added.
    public static bool TryParse([NotNullWhen(true)] string? text, IFormatProvider? provider, [MaybeNullWhen(false)] out CharacterModifier modifier)
    {
        modifier = null;
        var words = text?.Split(' ') ?? [];
        if (words is not ([_] or [_, "*" or "+" or "-" or "=", _]) || !Enum.TryParse(words[0], out ModifierType type)) return false;
        var value = 1f;
        if (words.Length == 3 && !float.TryParse(words[2], CultureInfo.InvariantCulture, out value)) return false;
        if (words is [_, "+" or "-", _] && value != MathF.Truncate(value)) return false;
        modifier = words.ElementAtOrDefault(1) switch
        {
            "*" => new(type, ModifyOperationType.Multiply, value),
            "+" => new(type, ModifyOperationType.Add, value),
            "-" => new(type, ModifyOperationType.Add, -value),
            _ => new(type, ModifyOperationType.Set, value),
        };
        return true;
    }

    /// Combines the modifiers of one type into a factor and an addend. If one of them sets the stat to a fixed value, returns that value, otherwise null.
    public static float? GetModifierValue(
        ModifierType type, IReadOnlyList<CharacterModifier>? modifiers, MultiplyType multiplyType, ref float multiplier, ref int additive)
    {
        for (var i = 0; i < modifiers?.Count; i++)
            if (GetModifierValue(type, modifiers[i], multiplyType, ref multiplier, ref additive) is { } set) return set;
        return null;
    }

    public static float? GetModifierValue(
        ModifierType type, CharacterModifier modifier, MultiplyType multiplyType, ref float multiplier, ref int additive, float weight = 1)
    {
        if (modifier.characterModifierType != type) return null;
        switch (modifier.modifyOperationType)
        {
            case ModifyOperationType.Set:
                return modifier.value * weight;
            case ModifyOperationType.Multiply when multiplyType == MultiplyType.Product:
                multiplier *= modifier.value * weight;
                break;
            case ModifyOperationType.Multiply:
                multiplier += (modifier.value - 1) * weight;
                break;
            case ModifyOperationType.Add:
                additive += (int)MathF.Round(modifier.value * weight);
                break;
        }
        return null;
    }
}
