/*
 * Holds one value per character role; undefined roles throw.
 */
using Game.Characters;

namespace Game.StaticData.Tables;

public sealed class PerCharacterRoleData<T> : PerEnumData<CharacterRole, T>;
