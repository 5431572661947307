namespace Game.Battles;

public interface IBattleDataPreloader
{
    /// Prepares all that the battle can show, and then takes the loading screen away.
    Task PreloadData(BattleInfo currBattleInfo, CancellationToken token);
}
