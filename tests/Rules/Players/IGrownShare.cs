namespace Tests.Players;

/// What a feature adds to the grown player. It is found, and lies in the feature's folder as Grown….cs.
interface IGrownShare
{
    /// Shares that stand on others come later.
    int Order => 0;

    void Grow(Household home, Pace pace);
}
