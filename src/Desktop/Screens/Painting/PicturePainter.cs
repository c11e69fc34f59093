/*
 * Draws one picture into its bounds, on a canvas whose origin is already the picture's top left
 * corner. Draw works out the place in points, gets an image of a suitable pixel size from the
 * store or from the views function, clips, and then draws it upright or turned. One paint is
 * shared by all calls, so each call sets its colour and filter anew. Tint filters stay cached
 * until Dispose.
 */
using System.Numerics;
using Framework.Graphics;
using Framework.Ui;
using SkiaSharp;

namespace Desktop.Screens;

/// <summary>Draws pictures: whole or in part, coloured, fitted or covering their place.</summary>
internal sealed class PicturePainter(PictureStore pictures, Func<RenderTexture, SKImage?>? views) : IDisposable
{
    /// <summary>Icons are drawn larger than they are shown, because they seldom lie exactly on pixels.</summary>
    private const float Sharpness = 2;

    /// <summary>On a drawing of more pixels across than this, half a pixel isn't seen.</summary>
    private const float LargeDrawing = 150;

    /// <summary>Up to so much smaller, a picture does without smaller copies, which take long to make.</summary>
    private const float MostPlainShrinking = 2.1f;

    private static readonly SKSamplingOptions Plain = new(SKFilterMode.Linear);
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    private readonly SKPaint paint = new() { IsAntialias = true };
    private readonly Dictionary<Rgba, SKColorFilter> tints = [];

    public void Draw(SKCanvas canvas, Picture picture, float alpha)
    {
        if ((picture.Source == null && picture.View == null) || picture.Amount <= 0)
            return;
        var whole = Place(picture);
        if (canvas.QuickReject(whole))
            return;
        // Pixels per point. A 24 point icon at 1.5 is shown 36 pixels wide and asked for at 72; a
        // 100 point picture at 2 covers 200 pixels, more than LargeDrawing, and is asked for at
        // just 200.
        var shown = canvas.TotalMatrix.MapRadius(1);
        var scale = whole.Width * shown > LargeDrawing ? shown : shown * Sharpness;
        // A view's image belongs to this call and is released at its end; one from the store stays
        // cached there and mustn't be disposed here.
        using var view = picture.View == null ? null : views?.Invoke(picture.View);
        var image = picture.View != null ? view : pictures.Get(picture.Source!, Pixels(whole.Width * scale), Pixels(whole.Height * scale));
        if (image == null)
            return;

        var saved = canvas.Save();
        if (picture.Covers)
            canvas.ClipRect(SKRect.Create(picture.Bounds.Width, picture.Bounds.Height));
        if (picture.Amount < 1)
            ClipToAmount(canvas, picture);
        paint.ColorFilter = Tint(picture.Tint);
        paint.ColorF = Rgba.White.ToSkia(alpha * picture.Tint.A);
        // The limit lies just above Sharpness, so a doubled icon still counts as plain: 72 pixels
        // shown on 36 stay below 75.6.
        var sampling = view != null || image.Width <= whole.Width * shown * MostPlainShrinking ? Plain : Smooth;
        if (canvas.TotalMatrix is { SkewX: 0, SkewY: 0 })
            canvas.DrawImage(image, whole, sampling, paint);
        else
            DrawTurned(canvas, image, whole, sampling);
        canvas.RestoreToCount(saved);
    }

    public void Dispose()
    {
        paint.Dispose();
        foreach (var tint in tints.Values)
            tint.Dispose();
    }

    private static int Pixels(float length) => Math.Clamp((int)MathF.Ceiling(length), 1, 4096);

    /// <summary>Where the whole picture lies, its shape kept.</summary>
    private SKRect Place(Picture picture)
    {
        var room = picture.Bounds.Size;
        var size = picture.View is { } view ? new Vector2(view.Width, view.Height) : pictures.SizeOf(picture.Source);
        // Without a size there is no shape to keep and nothing to divide by, so the whole room is
        // taken.
        if (size.X <= 0 || size.Y <= 0)
            return SKRect.Create(room.X, room.Y);
        var across = room.X / size.X;
        var down = room.Y / size.Y;
        // A picture of 200 by 100 in a room of 100 by 100 becomes 100 by 50 when fitted; when it
        // covers, it stays 200 by 100 and loses 50 on either side.
        var fitted = size * (picture.Covers ? MathF.Max(across, down) : MathF.Min(across, down));
        var corner = (room - fitted) / 2;
        // Keeps is the share of the height to bring to the middle of the room. With a room 100
        // high, a picture 300 high and Keeps 0.1, the corner would be 20 and leave a gap above, so
        // it is held at 0. The inner Min keeps the lower limit from passing the upper one, where
        // Clamp would throw.
        if (picture.Covers)
            corner.Y = Math.Clamp(room.Y / 2 - picture.Keeps * fitted.Y, Math.Min(room.Y - fitted.Y, 0), 0);
        return SKRect.Create(corner.X, corner.Y, fitted.X, fitted.Y);
    }

    private static void ClipToAmount(SKCanvas canvas, Picture picture)
    {
        var (size, amount) = (picture.Bounds.Size, picture.Amount);
        switch (picture.FillFrom)
        {
            case FillFrom.Left:
                canvas.ClipRect(SKRect.Create(size.X * amount, size.Y));
                break;
            case FillFrom.Right:
                canvas.ClipRect(SKRect.Create(size.X * (1 - amount), 0, size.X * amount, size.Y));
                break;
            case FillFrom.Top:
                canvas.ClipRect(SKRect.Create(size.X, size.Y * amount));
                break;
            case FillFrom.Bottom:
                canvas.ClipRect(SKRect.Create(0, size.Y * (1 - amount), size.X, size.Y * amount));
                break;
            default:
                ClipToSector(canvas, size, amount);
                break;
        }
    }

    private static void ClipToSector(SKCanvas canvas, Vector2 size, float amount)
    {
        const float fromTop = -90;
        // The whole diagonal is twice the way from the middle to a corner, so the arc never cuts
        // into the rectangle. An amount of 0.25 sweeps 90 degrees clockwise from the top: the
        // upper right quarter.
        var reach = size.Length();
        using var builder = new SKPathBuilder();
        builder.MoveTo(size.X / 2, size.Y / 2);
        builder.ArcTo(SKRect.Create(size.X / 2 - reach, size.Y / 2 - reach, reach * 2, reach * 2), fromTop, 360 * amount, false);
        builder.Close();
        using var sector = builder.Detach();
        canvas.ClipPath(sector, SKClipOperation.Intersect, antialias: true);
    }

    /// <summary>On an upright rectangle: where the window's edge cuts through a turned one, some graphics drivers bend what is on it.</summary>
    private void DrawTurned(SKCanvas canvas, SKImage image, SKRect whole, SKSamplingOptions sampling)
    {
        var turned = canvas.TotalMatrix;
        var fitted = SKMatrix.CreateScaleTranslation(whole.Width / image.Width, whole.Height / image.Height, whole.Left, whole.Top);
        // The shader's matrix leads from image pixels through points to window pixels, since the
        // canvas matrix is reset below. Decal leaves the upright rectangle transparent outside the
        // turned picture.
        using var shader = image.ToShader(SKShaderTileMode.Decal, SKShaderTileMode.Decal, sampling, turned.PreConcat(fitted));
        paint.Shader = shader;
        canvas.ResetMatrix();
        canvas.DrawRect(turned.MapRect(whole), paint);
        paint.Shader = null;
    }

    private SKColorFilter? Tint(Rgba tint)
    {
        // Opacity is left to the paint, so a fading tint goes on using one filter.
        var colour = tint.WithAlpha(1);
        if (colour == Rgba.White)
            return null;
        if (!tints.TryGetValue(colour, out var filter))
            tints[colour] = filter = SKColorFilter.CreateBlendMode((SKColor)colour.ToSkia(), SKBlendMode.Modulate);
        return filter;
    }
}
