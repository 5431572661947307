using Game.GuildBosses;
using Game.Shop;

namespace Game.Guilds;

/// The tab of the guild's page, counted as in GuildTab, and what is to be seen there.
public sealed class ActiveGuildScreenState(int selectedTabIndex, GuildBossCategory? guildBossCategory = null, ShopItemSingleViewModel? shopItemToFocus = null)
{
    public int selectedTabIndex = selectedTabIndex;

    /// Whose list is still to be opened.
    public GuildBossCategory? guildBossCategory = guildBossCategory;
    public readonly ShopItemSingleViewModel? shopItemToFocus = shopItemToFocus;
}
