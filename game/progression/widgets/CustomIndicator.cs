using System.Globalization;

namespace Game;

/// <summary>A gauge that follows its value with a delay. It can show a number or a word, a bar, a pointer and a warning.</summary>
public sealed class CustomIndicator : Component
{
    private const float Near = 0.01f;

    public Image? fillImage;
    public UiText? textValue;

    /// <summary>Shows the nearest allowed value instead of the exact one.</summary>
    public bool useOnlyAllowedValues;

    public bool roundTxtToInt;
    public List<float> allowedValuesFill = [];
    public List<float> allowedValuesTxt = [];
    public string suffix = "%";

    /// <summary>Value at which the gauge is full.</summary>
    public float maxValue = 100;

    /// <summary>How fast the gauge follows its value.</summary>
    public float updateFactor = 8;

    /// <summary>Rotation of the pointer at 0 and at the maximum, in degrees.</summary>
    public Vector3 rotation0;
    public Vector3 rotation1;
    public Transform? rotateTrans;

    public bool useWordsInsteadOfValues;

    /// <summary>Words that are shown instead of the numbers, one for each allowed value.</summary>
    public string[] allowedValuesTxtToWordsTable = [];

    public bool useWarningObject;
    public SceneObject? warningObject;

    /// <summary>Fraction of the maximum above which the warning shows.</summary>
    public float warningObjectTreshold;

    private float currentValue;
    private float targetValue = -1;

    // The value that the text shows. Prevents the text from being rebuilt while the rounded value is the same.
    private float _textOf = float.NaN;

    public void SetValue(float value) => targetValue = value;

    protected override void FrameStep()
    {
        if (currentValue == targetValue)
            return;
        currentValue = Maths.Lerp(currentValue, targetValue, Time.Delta * updateFactor);
        if (Math.Abs(targetValue - currentValue) < Near)
            currentValue = targetValue;
        ShowText(currentValue);
        fillImage.OrNone()?.FillAmount = (useOnlyAllowedValues ? Nearest(allowedValuesFill, currentValue) : currentValue) / maxValue;
        rotateTrans.OrNone()?.LocalEuler = Maths.Lerp(rotation0, rotation1, currentValue / maxValue);
        if (useWarningObject)
            warningObject.OrNone()?.SetActive(currentValue / maxValue > warningObjectTreshold);
    }

    private void ShowText(float value)
    {
        if (textValue == null)
            return;
        if (useWordsInsteadOfValues)
        {
            textValue.Text = allowedValuesTxtToWordsTable[NearestIndex(allowedValuesTxt, value)] + suffix;
            return;
        }
        if (useOnlyAllowedValues)
            value = Nearest(allowedValuesTxt, value);
        else if (roundTxtToInt)
            value = MathF.Round(value);
        if (value == _textOf)
            return;
        _textOf = value;
        textValue.Text = value.ToString(CultureInfo.InvariantCulture) + suffix;
    }

    private static float Nearest(List<float> values, float value) => values[NearestIndex(values, value)];

    private static int NearestIndex(List<float> values, float value)
    {
        var nearest = 0;
        for (var i = 1; i < values.Count; i++)
            if (Math.Abs(values[i] - value) < Math.Abs(values[nearest] - value))
                nearest = i;
        return nearest;
    }
}
