/*
 * Finds the icon of a mission type in a dictionary that is built once from the icon table, when
 * the provider is created. A type without an entry gives null.
 */
using Infrastructure.Content;

namespace Game.Missions;

public interface IQuestIdSpriteProvider
{
    SpriteForQuestId? GetSpriteForQuestId(MissionType type);

    /// The icon for a type of mission. Null if it has none.
    string? GetSpriteByQuestId(MissionType type) => GetSpriteForQuestId(type)?.sprite;
}

public sealed record SpriteForQuestId(MissionType questId, string sprite, float paddingAdjustment = 0);

[Table("missions/icons.json")]
public sealed class SpriteForQuestIdDataAsset
{
    public IReadOnlyList<SpriteForQuestId> spriteForQuestIds { get; init; } = [];
}

sealed class QuestIdSpriteProvider(SpriteForQuestIdDataAsset icons) : IQuestIdSpriteProvider
{
    /// <summary>
    /// ToDictionary throws on a repeated key, so a type listed twice makes the constructor fail.
    /// </summary>
    readonly Dictionary<MissionType, SpriteForQuestId> byType = icons.spriteForQuestIds.ToDictionary(icon => icon.questId);

    public SpriteForQuestId? GetSpriteForQuestId(MissionType type) => byType.GetValueOrDefault(type);
}
