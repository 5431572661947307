/*
 * Missions that add up hero levels from the payloads passed to Count. Which class or faction
 * counts is held in fields that PerformRotation fills from the dto's lists, and both Count and the
 * name's placeholders read these fields. PerformRotation therefore has to run for the current goal
 * before either of them is used.
 */
using Game.Characters;
using Game.Missions.Templates;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.Missions.Kinds;

/// Counts the levels that heroes gain in battles. If the mission names a class or a faction, only its heroes count.
public sealed class CountLevelUpClassOrFactionHeroesInBattlesMission(MissionDto definition) : Mission(definition), ICountMission
{
    /// <summary>
    /// Null means that the mission doesn't restrict this property, which is the case when its list
    /// is empty.
    /// </summary>
    CharacterClasses? characterClass;
    CharacterFaction? characterFaction;

    public override bool RequirementRotatesBetweenMilestones => AnyRotates(dto.optionalCharacterClass.Count, dto.optionalCharacterFaction.Count);

    protected override IEnumerable<PlaceholderValue> NameValues
        => [.. Times, .. base.NameValues, .. Type is { } type ? [("type", type)] : Array.Empty<PlaceholderValue>()];

    string? Type => characterFaction?.Translate(wrapWithIconAndLink: true) ?? characterClass?.Translate(wrapWithIconAndLink: true);

    /// <summary>
    /// The class is checked before the faction. A class or faction without an entry gives 0. With
    /// no restriction, only the class totals are summed; the faction totals aren't added on top.
    /// </summary>
    public int Count(ICountMissionPayload payload) => payload is not CountMissionBattlesLevelUpPayload levels ? 0
        : characterClass is { } kind ? levels.ClassLevelUps.GetValueOrDefault(kind)
        : characterFaction is { } faction ? levels.FactionLevelUps.GetValueOrDefault(faction)
        : levels.ClassLevelUps.Values.Sum();

    /// <summary>
    /// Offsets wrap around: with three classes, offset 4 selects the second one.
    /// </summary>
    protected override void PerformRotation(int offset) =>
        (characterClass, characterFaction) = (dto.optionalCharacterClass.At(offset), dto.optionalCharacterFaction.At(offset));
}

/// Counts the levels bought for heroes of one faction.
public sealed class CountLevelUpFactionHeroesMission(MissionDto definition) : Mission(definition), ICountMission
{
    CharacterFaction? characterFaction;

    public override bool RequirementRotatesBetweenMilestones => dto.optionalCharacterFaction.Count > 1;

    protected override IEnumerable<PlaceholderValue> NameValues
        => [.. Times, .. base.NameValues, ("faction", characterFaction?.Translate(wrapWithIconAndLink: true) ?? "")];

    /// <summary>
    /// Adds the number of levels in the payload, not 1 per payload.
    /// </summary>
    public int Count(ICountMissionPayload payload)
        => payload is CountAltarLevelUpPayload levels && levels.CharacterFaction == characterFaction ? levels.LevelsCount : 0;

    protected override void PerformRotation(int offset) => characterFaction = dto.optionalCharacterFaction.At(offset);
}
