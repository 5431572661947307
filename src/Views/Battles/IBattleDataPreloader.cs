namespace Game.Battles;

public interface IBattleDataPreloader
{
    /// Loads everything that the battle can show, then closes the loading screen.
    Task PreloadData(BattleInfo currBattleInfo, CancellationToken token);
}
