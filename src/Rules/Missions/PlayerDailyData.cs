/*
 * Holds the saved state of the daily quests and the guild shop. The quest part is offered through
 * IPlayerPeriodicData, as in PlayerPeriodicData, and its members pass on the same lists, not
 * copies.
 */
using Game.Guilds.GuildShop;
using Game.Passes;
using MemoryPack;

namespace Game.Missions;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PlayerDailyData : IPlayerPeriodicData
{
    [MemoryPackOrder(0)] public List<SideQuestData> todaysQuests { get => field ??= []; set; }
    [MemoryPackOrder(1)] public List<SideQuestProgress> todaysQuestsProgress { get => field ??= []; set; }
    [MemoryPackOrder(2)] public long nextUpdateTime;
    [MemoryPackOrder(3)] public bool isCompleteAllQuestsClaimed;
    [MemoryPackOrder(4)] public GuildShopDailyData? guildShopData;

    /// <summary>
    /// Reading this creates missing shop data and keeps it in guildShopData, which is the member
    /// that is saved.
    /// </summary>
    [MemoryPackIgnore] public GuildShopDailyData GuildShopData { get => guildShopData ??= new(); set => guildShopData = value; }

    List<SideQuestData> IPlayerPeriodicData.Quests => todaysQuests;
    List<SideQuestProgress> IPlayerPeriodicData.QuestsProgress => todaysQuestsProgress;
    bool IPlayerPeriodicData.IsCompleteAllQuestsClaimed { get => isCompleteAllQuestsClaimed; set => isCompleteAllQuestsClaimed = value; }
    Dictionary<int, BattlePassMissionSlotConfig>? IPlayerPeriodicData.BattlePassSlotToConfig => null;
}
