namespace Game;

/// <summary>
/// Manages rows of walls that show calculations, such as "+5". When the vehicle hits a wall, the wall's calculation changes the number on
/// the screen. Only one wall per row counts.
/// </summary>
public sealed class MathMultiplierController : BehaviourSingleton<MathMultiplierController>
{
    private const int StartSpeed = 20;

    public enum MathActionEnum
    {
        add = 0,
        multiply = 1,
        subtract = 2,
        divide = 3,
    }

    /// <summary>The calculation on a wall, which changes the player's number.</summary>
    public sealed class MathActionParams
    {
        public MathActionParams(bool itsFirstRow)
            : this(itsFirstRow ? MathActionEnum.add : (MathActionEnum)Chance.Range(0, 4))
        {
        }

        public MathActionParams(MathActionEnum action)
            : this(action, RandomValue(action))
        {
        }

        public MathActionParams(MathActionEnum action, int value)
        {
            mathAction = action;
            mathValue = value;
        }

        public MathActionEnum mathAction { get; }

        public int mathValue { get; }

        public string mathActionSign => mathAction switch
        {
            MathActionEnum.add => "+",
            MathActionEnum.multiply => "x",
            MathActionEnum.subtract => "-",
            MathActionEnum.divide => "÷",
            _ => "",
        };

        private static int RandomValue(MathActionEnum action) => action switch
        {
            MathActionEnum.add => Chance.Range(5, 21),
            MathActionEnum.subtract => Chance.Range(3, 11),
            _ => Chance.Range(1, 4),
        };
    }

    public Material? matPositive;
    public Material? matNegative;

    /// <summary>Maximum distance that the vehicle may move to each side, in metres.</summary>
    public float minMaxPosDiffX = 2.5f;

    private int multiplierValue;

    /// <summary>Raised with the old and the new value, even if they are equal.</summary>
    public static event Action<int, int>? MultiplierValueChangedEvent;

    /// <summary>How far the vehicle may move to each side, in metres.</summary>
    public static float MinMaxPosDiffX => Instance is { } controller ? controller.minMaxPosDiffX : 0;

    public static int MultiplierValue => Instance is { } controller ? controller.multiplierValue : 0;

    protected override void OnCreated()
    {
        base.OnCreated();
        var isFirst = true;
        foreach (var row in AllBelow<MathWallRow>(inactive: true))
        {
            row.Init(DoMath);
            foreach (var wall in row.walls)
            {
                var sum = new MathActionParams(isFirst);
                wall.SetWall(sum, MathMaterial(sum.mathAction));
            }
            isFirst = false;
        }
    }

    protected override void OnFirstFrame()
    {
        if (MathMultiplierIndicator.UsingMph)
            AddCustomValue(StartSpeed);
        MultiplierValueChangedEvent?.Invoke(multiplierValue, multiplierValue);
    }

    public Material? MathMaterial(MathActionEnum action) =>
        action is MathActionEnum.add or MathActionEnum.multiply ? matPositive : matNegative;

    public void DoMath(MathActionParams sum) => Change(sum.mathAction switch
    {
        MathActionEnum.add => multiplierValue + sum.mathValue,
        MathActionEnum.multiply => multiplierValue * sum.mathValue,
        MathActionEnum.subtract => multiplierValue - sum.mathValue,
        MathActionEnum.divide when sum.mathValue != 0 => Maths.Round((float)multiplierValue / sum.mathValue),
        _ => multiplierValue,
    });

    public void AddCustomValue(int value) => Change(multiplierValue + value);

    private void Change(int value)
    {
        var old = multiplierValue;
        multiplierValue = Math.Max(value, 0);
        MultiplierValueChangedEvent?.Invoke(old, multiplierValue);
    }
}
