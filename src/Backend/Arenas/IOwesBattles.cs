namespace Backend.Arenas;

/// Functions whose answers depend on battles that others should have fought by now. They fight them themselves, if their host hasn't had them fought before.
interface IOwesBattles
{
    OwedBattle? NextBattle(string userId, long now);
}
