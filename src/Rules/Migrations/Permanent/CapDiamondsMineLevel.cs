/*
 * Clamps the mine level in the save to the range from 0 to 3, so 5 becomes 3 and -1 becomes 0.
 */
using Game.Saves;

namespace Game.Migrations.Permanent;

sealed class CapDiamondsMineLevel : IPermanentMigration
{
    const int MAX_DIAMOND_MINE_LEVEL = 3;

    public void Apply(PlayerSaveData saveData)
    {
        var dailyDiamonds = saveData.playerData.DailyDiamondsData;
        dailyDiamonds.mineLevel = Math.Clamp(dailyDiamonds.mineLevel, 0, MAX_DIAMOND_MINE_LEVEL);
    }
}
