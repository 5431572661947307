namespace Infrastructure.Chance;

/// Something with a weight for random selection, relative to the weights of the other candidates.
public interface IWeighted
{
    int Weight { get; }
}
