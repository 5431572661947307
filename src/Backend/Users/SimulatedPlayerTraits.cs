namespace Backend.Users;

/// What never changes about a simulated player. Arrival and Stay are in days of the world; Pace is how many days of regular play one of his days brings.
readonly record struct SimulatedPlayerTraits(double Arrival, double Stay, double Pace)
{
    const double Keen = 1.2, Regular = .6;

    public double End => Arrival + Stay;
    public int SittingsADay => Pace > Regular ? 3 : 1;
    public double SittingLength => (Pace > Keen ? 40 : 15) / 1440.0;
    /// Players who play little don't come every day.
    public double ChanceOfADay => Math.Clamp(.2 + 1.5 * Pace, 0, 1);
}
