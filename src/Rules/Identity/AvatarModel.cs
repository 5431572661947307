using Infrastructure.Mapping;

namespace Game.Identity;

/// The portrait of a player: a hero, and the number of times the player has started again at level 1 (his prestige).
public sealed record AvatarModel(int CharacterId, int Prestige)
{
    public const int DEFAULT_CHARACTER = 256;

    public static readonly AvatarModel DEFAULT_MODEL = new(DEFAULT_CHARACTER, 0);

    public static AvatarModel FromDto(AvatarDto? source) => source switch
    {
        { id: > 0 } => new(source.id, source.prestige),
        { prestige: > 0 } => DEFAULT_MODEL with { Prestige = source.prestige },
        _ => DEFAULT_MODEL,
    };
}

/// A player's portrait in the format of the server: the id of the hero on it, and how often the player has started again from the first level.
public sealed class AvatarDto
{
    public int id, prestige;

    public Dictionary<string, object> AsDict() => prestige > 0 ? new() { ["id"] = id, ["prestige"] = prestige } : new() { ["id"] = id };
}

sealed class AvatarDtoToAvatarModelMapper : IGenericMapper<AvatarDto?, AvatarModel>
{
    public (Type Source, Type Target) MappingPair => (typeof(AvatarDto), typeof(AvatarModel));

    public AvatarModel Map(AvatarDto? source) => AvatarModel.FromDto(source);
}
