using MemoryPack;

namespace Game.Characters;

/// One change of one stat: what artifacts, statuses, traits, auras and progress are made of.
[MemoryPackable(GenerateType.VersionTolerant)]
public sealed partial class CharacterModifier(ModifierType characterModifierType, CharacterModifier.ModifyOperationType modifyOperationType, float value)
{
    public enum ModifyOperationType { Add, Multiply, Set }

    [MemoryPackOrder(0), MemoryPackInclude] ModifierType characterModifierType = characterModifierType;
    [MemoryPackOrder(1), MemoryPackInclude] ModifyOperationType modifyOperationType = modifyOperationType;
    [MemoryPackOrder(2), MemoryPackInclude] float value = value;

    [MemoryPackIgnore] public ModifierType ModifierType => characterModifierType;
    [MemoryPackIgnore] public ModifyOperationType OperationType => modifyOperationType;
    [MemoryPackIgnore] public float Value => value;
}
