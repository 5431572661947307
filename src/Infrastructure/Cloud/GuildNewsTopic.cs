namespace Infrastructure.Cloud;

/// Kinds of guild changes that members are told of immediately. Door means the requests to join the guild. The record "guild-news/{id}" counts the changes of
/// each kind.
public enum GuildNewsTopic { Members, Door, Bosses, Chest }
