using Game.Saves;

namespace Game.Migrations.Permanent;

sealed class CapDiamondsMineLevel : IPermanentMigration
{
    const int MAX_DIAMOND_MINE_LEVEL = 3;

    public void Apply(PlayerSaveData saveData)
    {
        var mine = saveData.playerData.DailyDiamondsData;
        mine.mineLevel = Math.Clamp(mine.mineLevel, 0, MAX_DIAMOND_MINE_LEVEL);
    }
}
