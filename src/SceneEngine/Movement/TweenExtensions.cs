using System.Numerics;

namespace SceneEngine;

/// <summary>
/// Tweens for the values of scene objects. They start from the value at the moment when they begin to run, or from a given one, which is
/// set at once.
/// </summary>
public static class TweenExtensions
{
    extension(SceneObject target)
    {
        /// <summary>Calls <paramref name="set"/> with every value on the way from one number to the other.</summary>
        public Tween TweenValue(float from, float to, float seconds, Action<float> set) =>
            new ValueTween<float>(target, () => from, set, float.Lerp, to, seconds, from);

        public Tween TweenPosition(Vector3 to, float seconds, Vector3? from = null) => new ValueTween<Vector3>(
            target, () => target.Position, place => target.Position = place, Vector3.Lerp, to, seconds, from);

        public Tween TweenLocalPosition(Vector3 to, float seconds, Vector3? from = null) => new ValueTween<Vector3>(
            target, () => target.LocalPosition, place => target.LocalPosition = place, Vector3.Lerp, to, seconds, from);

        public Tween TweenScale(Vector3 to, float seconds, Vector3? from = null) => new ValueTween<Vector3>(
            target, () => target.LocalScale, scale => target.LocalScale = scale, Vector3.Lerp, to, seconds, from);

        public Tween TweenScale(float to, float seconds, float? from = null) =>
            target.TweenScale(new Vector3(to), seconds, from is { } start ? new Vector3(start) : null);

        /// <summary>Rotates the object relative to its parent.</summary>
        /// <param name="degrees">Angles about x, y and z: the final ones or, in the adding modes, how far to turn.</param>
        public Tween TweenRotation(Vector3 degrees, float seconds, Vector3? from = null, RotationMode mode = RotationMode.Full)
        {
            if (mode is RotationMode.Shortest or RotationMode.Full)
            {
                return new ValueTween<Vector3>(
                    target, () => Pose.ToDegrees(target.LocalRotation), angles => target.LocalRotation = Pose.FromDegrees(angles),
                    mode == RotationMode.Full ? Vector3.Lerp : Shortest, degrees, seconds, from);
            }

            if (from is { } first)
                target.LocalRotation = Pose.FromDegrees(first);
            var start = Quaternion.Identity;
            return new ValueTween<Vector3>(target, Remember, Turn, Vector3.Lerp, degrees, seconds, null);

            Vector3 Remember()
            {
                start = mode == RotationMode.AddWorld ? target.Rotation : target.LocalRotation;
                return Vector3.Zero;
            }

            void Turn(Vector3 angles)
            {
                if (mode == RotationMode.AddWorld)
                    target.Rotation = Pose.FromDegrees(angles) * start;
                else
                    target.LocalRotation = start * Pose.FromDegrees(angles);
            }
        }

        /// <summary>Moves the object along a path of places in the world, beginning at the first one.</summary>
        public Tween TweenPath(IReadOnlyList<Vector3> points, float seconds, PathType type = PathType.CubicBezier)
        {
            var route = new Route(points, type);
            return new ValueTween<float>(target, () => 0, way => target.Position = route.At(way), float.Lerp, 1, seconds, null);
        }

        /// <summary>Moves the object to a place in the world in one jump.</summary>
        public Tween TweenJump(Vector3 to, float height, float seconds)
        {
            return new ValueTween<Vector3>(target, () => target.Position, place => target.Position = place, Leap, to, seconds, null);

            Vector3 Leap(Vector3 from, Vector3 end, float way) =>
                Vector3.Lerp(from, end, way) + new Vector3(0, height * 4 * way * (1 - way), 0);
        }

        /// <summary>Stops all tweens of the object where they are, also those in sequences.</summary>
        public void KillTweens() => target.Engine.Tweens.KillAllOf(target);
    }

    extension(Graphic target)
    {
        public Tween TweenColour(Colour to, float seconds, Colour? from = null) =>
            new ValueTween<Colour>(target.Host, () => target.Colour, colour => target.Colour = colour, Colour.Between, to, seconds, from);

        public Tween TweenAlpha(float to, float seconds, float? from = null) =>
            new ValueTween<float>(target.Host, () => target.Alpha, alpha => target.Alpha = alpha, float.Lerp, to, seconds, from);
    }

    extension(Renderer target)
    {
        public Tween TweenColour(Colour to, float seconds, Colour? from = null) =>
            new ValueTween<Colour>(target.Host, () => target.Colour, colour => target.Colour = colour, Colour.Between, to, seconds, from);
    }

    extension(CanvasGroup target)
    {
        public Tween TweenAlpha(float to, float seconds, float? from = null) =>
            new ValueTween<float>(target.Host, () => target.Alpha, alpha => target.Alpha = alpha, float.Lerp, to, seconds, from);
    }

    extension(Image target)
    {
        public Tween TweenFill(float to, float seconds, float? from = null) =>
            new ValueTween<float>(target.Host, () => target.Fill, fill => target.Fill = fill, float.Lerp, to, seconds, from);
    }

    extension(CanvasRect target)
    {
        public Tween TweenAnchoredPosition(Vector2 to, float seconds, Vector2? from = null) => new ValueTween<Vector2>(
            target.Host, () => target.AnchoredPosition, place => target.AnchoredPosition = place, Vector2.Lerp, to, seconds, from);
    }

    private static Vector3 Shortest(Vector3 from, Vector3 to, float way)
    {
        var turn = to - from;
        turn = new Vector3(MathF.IEEERemainder(turn.X, 360), MathF.IEEERemainder(turn.Y, 360), MathF.IEEERemainder(turn.Z, 360));
        return from + turn * way;
    }
}
