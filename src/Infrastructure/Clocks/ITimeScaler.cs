namespace Infrastructure.Clocks;

/// The speed of animations and scaled waits; 1 is normal. Clocks and schedulers don't follow it.
public interface ITimeScaler
{
    float Current();
    void Set(float value);
}
