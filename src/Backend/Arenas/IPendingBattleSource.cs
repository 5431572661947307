namespace Backend.Arenas;

/// Functions whose answers depend on battles between others that are due by now. They fight these themselves if the host hasn't done so before.
interface IPendingBattleSource
{
    PendingBattle? NextBattle(string userId, long now);
}
