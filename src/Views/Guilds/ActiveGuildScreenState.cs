using Game.GuildBosses;
using Game.Shop;

namespace Game.Guilds;

/// The state of the guild screen: the selected tab, as a value of GuildScreenTab, and what to show in it.
public sealed class ActiveGuildScreenState(int selectedTabIndex, GuildBossCategory? guildBossCategory = null, ShopItemSingleViewModel? shopItemToFocus = null)
{
    public int selectedTabIndex = selectedTabIndex;

    /// The category of the boss whose screen is to be opened. Null when that was done.
    public GuildBossCategory? guildBossCategory = guildBossCategory;
    public readonly ShopItemSingleViewModel? shopItemToFocus = shopItemToFocus;
}
