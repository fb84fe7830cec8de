namespace GameContent;

/// <summary>
/// Who bursts through a target comes out of it whole: what breaks off there goes its own way, and brakes the vehicle as ever,
/// but stays in sight where it was.
/// </summary>
internal sealed class WholeWinner : Component
{
    /// <summary>Seconds after the hit; later the next crash shows.</summary>
    private const float Long = 1.5f;

    /// <summary>What is seen of each part that can break off.</summary>
    public Transform[] looks = [];

    private (Vector3 Place, Quaternion Turn)[] _homes = [];
    private bool[] _isOn = [];
    private float _time;

    protected override void OnFirstFrame()
    {
        _homes = Array.ConvertAll(
            looks,
            look => (Transform.ToLocal(look.Position), Quaternion.Inverse(Transform.Rotation) * look.Rotation)
        );
        _isOn = new bool[looks.Length];
    }

    protected override void LateStep()
    {
        _time = GameManager.win ? _time + Time.Delta : 0;
        if (_time > Long)
            return;
        for (var i = 0; i < looks.Length; i++)
            if (!GameManager.win)
                _isOn[i] = IsOn(looks[i]);
            else if (_isOn[i] && !IsOn(looks[i]))
                PutBack(i);
    }

    public static bool IsOn(Transform look) => look.Above<RearWheelDrive>() is not null;

    private void PutBack(int i)
    {
        looks[i].SetParent(Transform);
        looks[i].LocalPosition = _homes[i].Place;
        looks[i].LocalRotation = _homes[i].Turn;
    }
}
