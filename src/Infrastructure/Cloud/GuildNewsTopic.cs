namespace Infrastructure.Cloud;

/// Kinds of guild changes that members are told of immediately. The record "guild-news/{id}" counts the changes of each.
public enum GuildNewsTopic { Members, Door, Bosses, Chest }
