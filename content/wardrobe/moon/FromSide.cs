namespace GameContent;

/// <summary>
/// Who flies up and down is seen from aside, he on the left, the target whole on the right. The eye is as high as he is: what
/// is over him in the picture is higher, and what is beside him he comes to.
/// </summary>
internal class FromSide : OwnView
{
    private static readonly Shot Flying = new(new(0.95f, 0.75f, -2.95f), new(-0.35f, -0.35f, 3.2f), 70, -5);

    /// <summary>He has touched something: from there no block is before the eye.</summary>
    private static readonly Shot Fallen = new(new(1.1f, 1.8f, -4.4f), new(0, 0.6f, 3), 64);

    /// <summary>Of the way from one to the other, each second.</summary>
    private const float Rise = 2.5f;

    private bool _hasFlown;
    private float _fallen;

    /// <summary>In the air.</summary>
    protected virtual Shot Aloft => Flying;

    protected sealed override Shot Seen => Aloft.Toward(Fallen, _fallen);

    protected sealed override bool IsNow => RunView.DriverFlies || _fallen > 0 && rig.cameraState != CameraMove.State.finish;

    protected sealed override bool IsCut => true;

    protected sealed override void LateStep()
    {
        var flies = RunView.DriverFlies;
        _hasFlown |= flies;
        if (_hasFlown && !flies)
            _fallen = Maths.MoveTowards(_fallen, 1, Rise * Time.Delta);
        base.LateStep();
    }
}
