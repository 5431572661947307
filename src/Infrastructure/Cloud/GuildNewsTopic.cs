namespace Infrastructure.Cloud;

/// What members hear of at once. The record "guild-news/{id}" counts the changes of each.
public enum GuildNewsTopic { Members, Door, Bosses, Chest }
