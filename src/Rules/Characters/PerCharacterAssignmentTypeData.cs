/*
 * Keeps one value per character assignment type; the fallbacks for reading and writing an
 * undefined type both end in the same unhandled-value helper.
 */
using Game.StaticData.Tables;
using Infrastructure.Enums;

namespace Game.Characters;

public sealed class PerCharacterAssignmentTypeData<T> : PerEnumData<CharacterAssignmentType, T>
{
    protected override T GetUndefined(CharacterAssignmentType type) => SwitchCaseUtils.UnhandledEnumValue<CharacterAssignmentType, T>(type);
    protected override void SetUndefined(CharacterAssignmentType type) => GetUndefined(type);
}
