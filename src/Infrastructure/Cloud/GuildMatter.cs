namespace Infrastructure.Cloud;

/// What members hear of at once. The record "guild-news/{id}" counts the changes of each.
public enum GuildMatter { Members, Door, Bosses, Chest }
