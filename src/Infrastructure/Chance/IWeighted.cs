namespace Infrastructure.Chance;

/// How likely it is drawn, beside the weights of the others.
public interface IWeighted
{
    int Weight { get; }
}
