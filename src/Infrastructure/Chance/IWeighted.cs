namespace Infrastructure.Chance;

/// Has a weight for random selection, relative to the weights of others.
public interface IWeighted
{
    int Weight { get; }
}
