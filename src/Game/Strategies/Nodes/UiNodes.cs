using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Strategies;

/// <summary>
/// Windows and what lies on them. Each getter looks in the view of the entity that runs the graph, or in the part of a view that its
/// port gives, and finds nothing where the view has no such element.
/// </summary>
[Nodes]
public static class UiNodes
{
    public static void ExecuteShowUICommandNode(Entity entity, int UIViewType) =>
        entity.World.Command(new ShowUICommand { UIViewType = UIViewType });

    /// <summary>Hides this window, whatever its type.</summary>
    public static void HideUINode([OrSelf] Entity AdditionalEntity) => AdditionalEntity.Command(new HideUICommand());

    /// <summary>A part of the view that has elements of its own.</summary>
    public static UIAccessMonoComponent? GetUIAccessNode(
        Entity entity, UIAccessIdentifier UIAccessIdentifier, GenericNode<UIAccessMonoComponent?>? AdditionalAccess = null) =>
        ViewOf(entity, AdditionalAccess)?.GetUIAccess(UIAccessIdentifier);

    /// <inheritdoc cref="GetUIAccessNode"/>
    public static UIAccessMonoComponent? GetUIAccessNodeGeneric(
        Entity entity, int ID, GenericNode<UIAccessMonoComponent?>? AdditionalAccess = null) =>
        ViewOf(entity, AdditionalAccess)?.GetUIAccess(ID);

    public static Actor? GetActorNode(
        Entity entity, UIAccessIdentifier UIAccessIdentifier, GenericNode<UIAccessMonoComponent?>? AdditionalUIAcccess = null) =>
        ViewOf(entity, AdditionalUIAcccess)?.GetActor(UIAccessIdentifier);

    public static Button? GetButtonNode(
        Entity entity, UIAccessIdentifier AccessIdentifier, GenericNode<UIAccessMonoComponent?>? AdditionalProvider = null) =>
        ViewOf(entity, AdditionalProvider)?.GetButton(AccessIdentifier);

    public static Image? GetImage(
        Entity entity, UIAccessIdentifier AccessIdentifier, GenericNode<UIAccessMonoComponent?>? AdditionalProvider = null) =>
        ViewOf(entity, AdditionalProvider)?.GetImage(AccessIdentifier);

    public static CanvasRect? GetRectTransform(
        Entity entity, int GetAccessID, GenericNode<UIAccessMonoComponent?>? AdditionalProvider = null) =>
        ViewOf(entity, AdditionalProvider)?.GetRectTransform(GetAccessID);

    public static Label? GetRichText(
        Entity entity, UIAccessIdentifier AccessIdentifier, GenericNode<UIAccessMonoComponent?>? AdditionalProvider = null) =>
        ViewOf(entity, AdditionalProvider)?.GetRichTextUGUI(AccessIdentifier);

    /// <summary>The object of an element that another node finds.</summary>
    public static SceneObject? GetGameObjectMetaNode(Entity entity, IGenericNode<Script?> GetComponentFromNode) =>
        GetComponentFromNode.Value(entity)?.Host;

    public static float GetImageFillAmount(Image Image) => Image.Fill;

    public static void SetImageFillAmountNode(Image Image, float Progress) => Image.Fill = Progress;

    public static void SetImageSprite(Entity entity, Image Image, GenericNode<Sprite> Sprite) => Image.Sprite = Sprite.Value(entity);

    public static void SetRichText(Label RichText, string Text) => RichText.Text = Text;

    public static void ReactOnButtonByNode(Entity entity, Button Button, [Later] IDecisionNode ReactionNode) =>
        GraphClicks.On(Button).Add(entity, ReactionNode.Begin);

    public static void ReactOnButtonByStrategy(Entity entity, Button Button, [Later] BaseStrategy StrategyOnClick) =>
        GraphClicks.On(Button).Add(entity, StrategyOnClick.Begin);

    private static UIAccessMonoComponent? ViewOf(Entity entity, GenericNode<UIAccessMonoComponent?>? other) =>
        other is null ? entity.GetOrAddComponent<UIAccessProviderComponent>().Get : other.Value(entity);
}

/// <summary>
/// What graphs do when a button is clicked. A window runs its graph at each showing, and one click still counts once.
/// </summary>
internal sealed class GraphClicks : Script
{
    private readonly List<(AliveEntity Entity, Action<Entity> Reaction)> reactions = [];

    public static GraphClicks On(Button button)
    {
        if (button.Host.Get<GraphClicks>() is { } clicks)
            return clicks;

        clicks = button.Host.Add<GraphClicks>();
        button.Clicked += clicks.React;
        return clicks;
    }

    public void Add(Entity entity, Action<Entity> reaction)
    {
        reactions.RemoveAll(static entry => !entry.Entity.IsAlive);
        if (!reactions.Contains((entity.GetAliveEntity(), reaction)))
            reactions.Add((entity.GetAliveEntity(), reaction));
    }

    private void React()
    {
        // A reaction may add others.
        foreach (var (entity, reaction) in reactions.ToArray())
        {
            if (entity.IsAlive)
                reaction(entity.Entity);
        }
    }
}
