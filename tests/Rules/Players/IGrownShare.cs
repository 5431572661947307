namespace Tests.Players;

/// What a feature adds to GrownPlayer. Implementations are found automatically, in the feature's folder as Grown….cs.
interface IGrownShare
{
    /// Parts that depend on others have a higher order.
    int Order => 0;

    void Grow(Household home, Pace pace);
}
