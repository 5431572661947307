/*
 * Holds one value per character stat; undefined stats throw.
 */
using Game.Characters;

namespace Game.StaticData.Tables;

public sealed class PerCharacterStatTypeData<T> : PerEnumData<CharacterStatType, T>;
