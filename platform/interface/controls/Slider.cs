/*
 * Gives a Track adjustable limits; each setter stores the limit before LimitsChanged, which clamps
 * the value to it, raising OnChanged if that changes the value, and updates handle and fill.
 */
namespace Stage;

public sealed class Slider : Track
{
    [Copied] private float _min;
    [Copied] private float _max = 1;

    public float Min
    {
        get => _min;
        set
        {
            _min = value;
            LimitsChanged();
        }
    }

    public float Max
    {
        get => _max;
        set
        {
            _max = value;
            LimitsChanged();
        }
    }

    private protected override float Lowest => _min;

    private protected override float Highest => _max;
}
