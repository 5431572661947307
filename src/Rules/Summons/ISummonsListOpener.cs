namespace Game.Summons;

/// The way to where new heroes are called.
public interface ISummonsListOpener
{
    void ShowSummonsList(int summonId) { }
}
