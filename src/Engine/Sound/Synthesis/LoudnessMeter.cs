/*
 * Weighs each side with two filters, sums the squares of both in steps of a tenth of a second, and
 * takes the loudest run of four steps. Runs overlap, so a peak that straddles a step's border
 * still counts. Filters start at rest for each side, so neither side affects the other.
 */
namespace Ironwake.Engine.Sound.Synthesis;

/// <summary>
/// Measures how loud a recording's loudest moment of 0.4 s is, in decibels below full scale, weighed like the ear:
/// low tones count less, high ones more.
/// </summary>
public static class LoudnessMeter
{
    private const int Step = SoundMixer.SampleRate / 10;
    private const int StepsInMoment = 4;

    public static float Measure(ReadOnlySpan<float> left, ReadOnlySpan<float> right)
    {
        // The extra steps hold a begun last step and give even an empty recording one full moment.
        // The left side alone sets the size, so the right must not be longer.
        double[] power = new double[left.Length / Step + StepsInMoment];
        AddPower(left, power);
        AddPower(right, power);

        double loudest = 0;
        for (int i = StepsInMoment - 1; i < power.Length; i++)
            loudest = Math.Max(loudest, power[i] + power[i - 1] + power[i - 2] + power[i - 3]);
        // The divisor is a full moment even for shorter sounds, so a burst of 0.1 s measures about
        // 6 decibels below the same level held for 0.4 s. The tiny addend keeps silence finite, at
        // about −100.7.
        return (float)(-0.691 + 10 * Math.Log10(loudest / (Step * StepsInMoment) + 1e-10));
    }

    private static void AddPower(ReadOnlySpan<float> samples, double[] power)
    {
        // The two filters of the broadcasters' standard for loudness.
        Weighting head = Weighting.Shelf(1681.97f, 4, 0.7072f);
        Weighting low = Weighting.HighPass(38.1355f, 0.5003f);
        for (int i = 0; i < samples.Length; i++)
        {
            double weighed = low.Next(head.Next(samples[i]));
            power[i / Step] += weighed * weighed;
        }
    }

    private struct Weighting
    {
        private double _b0, _b1, _b2, _a1, _a2, _s1, _s2;

        /// <summary>
        /// Leaves the lowest tones as they are and raises the highest by the given decibels: 4 is a
        /// factor of about 1.58.
        /// </summary>
        public static Weighting Shelf(double frequency, double decibels, double q)
        {
            double k = Math.Tan(Math.PI * frequency / SoundMixer.SampleRate);
            double high = Math.Pow(10, decibels / 20);
            double middle = Math.Sqrt(high);
            double a0 = 1 + k / q + k * k;
            return new Weighting
            {
                _b0 = (high + middle * k / q + k * k) / a0,
                _b1 = 2 * (k * k - high) / a0,
                _b2 = (high - middle * k / q + k * k) / a0,
                _a1 = 2 * (k * k - 1) / a0,
                _a2 = (1 - k / q + k * k) / a0,
            };
        }

        public static Weighting HighPass(double frequency, double q)
        {
            double k = Math.Tan(Math.PI * frequency / SoundMixer.SampleRate);
            double a0 = 1 + k / q + k * k;
            return new Weighting
            {
                _b0 = 1,
                _b1 = -2,
                _b2 = 1,
                _a1 = 2 * (k * k - 1) / a0,
                _a2 = (1 - k / q + k * k) / a0,
            };
        }

        /// <summary>
        /// The first state needs the second's old value, so it must be updated first.
        /// </summary>
        public double Next(double input)
        {
            double output = _b0 * input + _s1;
            _s1 = _b1 * input - _a1 * output + _s2;
            _s2 = _b2 * input - _a2 * output;
            return output;
        }
    }
}
