using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Holder", "The addresses of the support page and the privacy policy")]
public sealed class CredentialLinksHolderComponent : BaseComponent, IWorldSingleComponent
{
    [Stored] private string privacyPolicyLink = "";
    [Stored] private string supportLink = "";

    public string PrivacyPolicyLink => privacyPolicyLink;

    public string SupportLink => supportLink;
}
